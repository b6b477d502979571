import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { isEmptyStr } from '@/lib/texts';
import { Touchable } from '@/ui/buttons/Touchable';
import { CheckIcon, ChevronIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { shortIssue } from './issues';

type Props = {
  nextIssue?: string | number;
  /** The issue whose champions show. Without it no issue can be chosen. */
  currentIssue?: string | number;
  /** Shows only people who have published something for the next issue. */
  isFiltered: boolean;
  onFilterChange: (isFiltered: boolean) => void;
  onHandleIssueChange?: () => void;
};

/** The choices above a board: only people who take part this time, and the champions of an issue. */
export const CurrentPublishUsers = (props: Props) => {
  const { nextIssue, currentIssue, isFiltered, onFilterChange, onHandleIssueChange } = props;
  return (
    <View style={styles.row}>
      <Touchable
        style={styles.part}
        role="checkbox"
        aria-checked={isFiltered}
        onPress={() => onFilterChange(!isFiltered)}
      >
        <CheckIcon size={calculateResponsiveWidth(36)} isChecked={isFiltered} />
        <Text style={styles.text}>
          仅显示<Text style={styles.issue}>{shortIssue(nextIssue)}期</Text>发布心水的用户
        </Text>
      </Touchable>
      {!isEmptyStr(currentIssue) && (
        <Touchable style={styles.part} role="button" onPress={onHandleIssueChange}>
          <Text style={styles.text}>{shortIssue(currentIssue)}期冠军</Text>
          <ChevronIcon size={calculateResponsiveWidth(40)} direction="down" />
        </Touchable>
      )}
    </View>
  );
};

const styles = scaled({
  row: {
    height: 60,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    backgroundColor: colors.white,
  },
  part: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { fontSize: 26, lineHeight: 36, color: colors.textSoft },
  issue: { color: '#F87171' },
});
