import { View } from 'react-native';

import { CommonString } from '@/lib/constants';
import { Empty } from '@/ui/Empty';
import { imageIcons } from '@/ui/imageIcons';
import { scaled } from '@/ui/sizing';

/** Holds the place of a tab whose feature is not part of this version. */
export const ComingTab = () => (
  <View style={styles.page}>
    <Empty icon={imageIcons('mine_staremptyt')} tips={CommonString.NoDataText} />
  </View>
);

const styles = scaled({ page: { flex: 1, backgroundColor: '#FFFFFF' } });
