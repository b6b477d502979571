import { useNavigation } from '@react-navigation/native';

/** Opens the page of somebody on a board. */
export function useOpenExpert() {
  const navigation = useNavigation();
  return ({ userId }: { userId?: string }) => {
    if (userId?.trim()) navigation.navigate('ExpertPage', { targetUserId: userId });
  };
}
