/*
 * Puts a back button beside a search field and passes every change of the text straight to
 * onSearch, without a delay or a submit step. Pressing the bar's own action just hides the
 * keyboard.
 */
import { Keyboard, View } from 'react-native';

import { colors } from '@/lib/colors';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { VelSearchBar } from '@/ui/forms/VelSearchBar';
import { useGoBack } from '@/ui/screens/useGoBack';
import { scaled } from '@/ui/sizing';

/**
 * The field is controlled: the parent has to hand the new text back, or typing has no effect.
 */
type Props = { text: string; onSearch: (text: string) => void };

/** The head of the gallery: the way back, and a search that follows what is typed. */
export function BeautySearchBar({ text, onSearch }: Props) {
  const goBack = useGoBack();
  return (
    <View style={styles.row}>
      <CustomBackButton onPress={goBack} />
      <VelSearchBar
        canClear
        placeholder="请输入搜索关键字"
        value={text}
        onChangeText={onSearch}
        onPress={Keyboard.dismiss}
        style={styles.bar}
      />
    </View>
  );
}

const styles = scaled({
  row: { height: 110, flexDirection: 'row', alignItems: 'center', backgroundColor: colors.white },
  bar: { flex: 1, paddingLeft: 10 },
});
