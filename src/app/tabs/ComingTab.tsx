import nothing from '@assets/mine/starEmpty.png';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { Empty } from '@/ui/lists/Empty';
import { scaled } from '@/ui/sizing';

/** Holds the place of a tab whose feature is not part of this version. */
export const ComingTab = () => (
  <View style={styles.page}>
    <Empty icon={nothing} tips={CommonString.NoDataText} />
  </View>
);

const styles = scaled({ page: { flex: 1, backgroundColor: colors.white } });
