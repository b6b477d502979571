/*
 * Lists the rows that its caller has made, each with a name and perhaps an account, in a sheet.
 * The source is there only for its state: a loading or failed source puts a part for that above
 * the rows, and the words for an empty list appear only when neither holds. Rows are drawn in all
 * these cases, so one that doesn't come from the source, such as the one for adding an account,
 * can be pressed even then.
 */
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { ChevronIcon } from '@/ui/icons/icons';
import { LoadingPart } from '@/ui/lists/LoadingPart';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import type { Platforms } from './usePlatforms';

type Props = {
  visible: boolean;
  onClose: () => void;
  title: string;
  /**
   * A tap only calls onPress. Closing the sheet is up to the caller, which may want to leave it
   * open.
   */
  rows: { name: string; account?: string; onPress: () => void }[];
  source: Platforms;
};

/** A choice of partners, or of the accounts with them. */
export const PlatformSheet = ({ rows, source, ...sheet }: Props) => (
  <Sheet {...sheet}>
    <ScrollView style={styles.list} bounces={false} showsVerticalScrollIndicator={false}>
      {source.loading || source.failed ? (
        <LoadingPart part={source} style={styles.awaited} />
      ) : (
        !rows.length && <Text style={styles.none}>暂无可选平台</Text>
      )}
      {rows.map(({ name, account, onPress }, index) => (
        <Touchable exact key={index} style={styles.row} onPress={onPress} role="button">
          <View style={styles.texts}>
            <Text style={styles.name} numberOfLines={1}>
              {name}
            </Text>
            {!!account && (
              <Text style={styles.account} numberOfLines={1}>
                {account}
              </Text>
            )}
          </View>
          <ChevronIcon size={calculateResponsiveWidth(40)} />
        </Touchable>
      ))}
    </ScrollView>
  </Sheet>
);

/**
 * A row with an account is about 28 + 42 + 4 + 36 = 110 high, so four of them and part of a fifth
 * fit into 510, and the rest scrolls.
 */
const styles = scaled({
  list: { minHeight: 220, maxHeight: 510, marginTop: 10, marginBottom: 20 },
  row: {
    minHeight: 100,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 32,
    paddingVertical: 14,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  awaited: { minHeight: 94 },
  none: { paddingVertical: 60, textAlign: 'center', fontSize: 28, lineHeight: 40, color: colors.textFaint },
  texts: { flex: 1, gap: 4 },
  name: { fontSize: 30, lineHeight: 42, color: colors.text },
  account: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
});
