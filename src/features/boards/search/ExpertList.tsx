/*
 * Draws a list of experts for two callers, the search results and the recommendations. They bring
 * the pages and the texts for failure and emptiness; the heading, the rows and the navigation are
 * the same for both. The heading depends on the rows, so it is absent while there are none.
 */
import headshot from '@assets/ad_image/picture__Headshot.png';
import { useNavigation } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { PersonName } from '@/components/people/PersonName';
import { colors } from '@/lib/colors';
import type { TalentRecord } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { PageList } from '@/ui/lists/PageList';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Just what the callers may set. `ref` is among them because the search results scroll the list
 * from outside; it reaches `PageList` with the spread props.
 */
type Props = Pick<
  ComponentProps<typeof PageList<TalentRecord>>,
  'ref' | 'pages' | 'failedText' | 'emptyText' | 'empty'
>;

/** Experts with how many follow them; a button leads to what they offer. */
export function ExpertList(props: Props) {
  const navigation = useNavigation();
  // One throttle serves all rows, so quick taps on two different experts don't open two pages.
  const open = useThrottle((targetUserId: string) => navigation.navigate('ExpertPage', { targetUserId }));
  return (
    <PageList
      {...props}
      keyboardShouldPersistTaps="handled"
      ListHeaderComponent={
        props.pages.rows.length ? (
          <Text style={styles.heading} role="heading">
            推荐专家
          </Text>
        ) : null
      }
      renderItem={({ item }) => <ExpertRow expert={item} onOpen={() => open(item.userId)} />}
    />
  );
}

/**
 * `onOpen` takes no argument: the list has already bound the expert's id to it.
 */
type RowProps = { expert: TalentRecord; onOpen: () => void };

/**
 * The button alone opens the expert; the row itself doesn't react to a tap. A missing or empty
 * number of followers is shown as 0.
 */
const ExpertRow = ({ expert: { nickname, avatar, vipLevel, fans }, onOpen }: RowProps) => (
  <View style={styles.row} testID="expert">
    <Avatar path={avatar} size={100} defaultImage={headshot} />
    <View style={styles.lines}>
      <PersonName name={nickname} level={vipLevel} />
      <Text style={styles.fans}>粉丝 {fans || 0}</Text>
    </View>
    <Button title="查看" onPress={onOpen} style={styles.button} titleStyle={styles.label} />
  </View>
);

/**
 * `lines` takes the width between picture and button, which keeps the buttons of all rows in one
 * column.
 */
const styles = scaled({
  heading: {
    paddingHorizontal: 30,
    paddingBottom: 16,
    fontSize: 32,
    lineHeight: 44,
    fontWeight: '600',
    color: colors.text,
  },
  row: {
    height: 166,
    paddingHorizontal: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 24,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
    backgroundColor: colors.white,
  },
  lines: { flex: 1, gap: 8 },
  fans: { fontSize: 26, lineHeight: 36, color: colors.textFaint },
  button: { height: 60, paddingHorizontal: 32 },
  label: { fontSize: 28, lineHeight: 40 },
});
