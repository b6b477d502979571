/*
 * Wraps the shared search bar so that submitting closes the keyboard before the search runs. The
 * text belongs to the screen, which passes it in and receives its changes.
 */
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import { VelSearchBar } from '@/ui/forms/VelSearchBar';
import { scaled } from '@/ui/sizing';

type Props = { placeholder: string; text: string; onChangeText: (text: string) => void; onSearch: () => void };

/** The search below the header of the corpus screens. */
export function CorpusSearchBar({ text, onSearch, ...field }: Props) {
  const search = () => {
    Keyboard.dismiss();
    onSearch();
  };
  return <VelSearchBar {...field} canClear value={text} onPress={search} style={styles.bar} />;
}

const styles = scaled({ bar: { height: 110, paddingVertical: 15, backgroundColor: colors.white } });
