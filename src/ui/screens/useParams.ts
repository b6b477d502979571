import { useRoute } from '@react-navigation/native';

import type { RootStackParamList, RouteName } from '@/lib/routes';

/** What a screen was opened with: `const { issue } = useParams<'LiveLotteryVideoDetail'>()`. */
export const useParams = <N extends RouteName>() => (useRoute().params ?? {}) as NonNullable<RootStackParamList[N]>;
