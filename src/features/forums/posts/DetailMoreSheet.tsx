/*
 * Shows a sheet of rows that lead from a post to its author's page, the author's earlier posts and
 * customer service. The caller holds the visible state, so a row can only ask for closing through
 * onClose before it navigates.
 */
import { useNavigation } from '@react-navigation/native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Sheet } from '@/ui/dialogs/Sheet';
import { pt, scaled } from '@/ui/sizing';

type Props = {
  visible: boolean;
  /**
   * Called when the sheet is dismissed and also by each row, so it must do no more than hide the
   * sheet.
   */
  onClose: () => void;
  /** Whose page and posts it leads to. */
  authorId: string;
  /** False on the user's own. */
  showReport: boolean;
};

/** What else can be done about a post and its author. */
export function DetailMoreSheet({ visible, onClose, authorId, showReport }: Props) {
  const navigation = useNavigation();
  // Builds one row; open is what the row does once the sheet has been told to close.
  const row = (title: string, open: () => void) => {
    const choose = () => {
      // Closing comes first, or the sheet would still be marked visible when the user returns from
      // the next screen.
      onClose();
      open();
    };
    return <Button look="plain" title={title} style={styles.row} titleStyle={styles.title} onPress={choose} />;
  };
  return (
    <Sheet visible={visible} onClose={onClose} title="更多">
      {row('查看个人主页', () => navigation.navigate('PersonalCenter', { targetUserId: authorId }))}
      {row('历史帖子', () => navigation.navigate('HistoricalBBSPosts', { postUserId: authorId }))}
      {showReport && row('举报', () => navigation.navigate('CustomerService'))}
    </Sheet>
  );
}

const styles = scaled({
  row: { height: 100, borderTopWidth: pt(1), borderTopColor: colors.line, borderRadius: 0 },
  title: { fontWeight: '400', color: colors.text },
});
