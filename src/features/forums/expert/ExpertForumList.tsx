import { type Ref, useImperativeHandle } from 'react';
import { View } from 'react-native';

import { ExpertForumListItem, type PostCardProps } from '@/components/posts/ExpertForumListItem';
import { colors } from '@/lib/colors';
import type { ForumPostRecord } from '@/lib/records';
import { useChoice } from '@/ui/hooks/useChoice';
import { scaled } from '@/ui/sizing';

export type ExpertForumListHandle = { setListData: (list: ForumPostRecord[]) => void };

type Props = Omit<PostCardProps, 'data'> & {
  listData: ForumPostRecord[];
  ref?: Ref<ExpertForumListHandle>;
};

/**
 * Posts one below the other, for a page that scrolls and loads them; its owner can replace them. Kept for later:
 * nothing in the app uses it yet.
 */
export function ExpertForumList({ listData, ref, ...on }: Props) {
  const [shown, setListData] = useChoice(listData, []);
  useImperativeHandle(ref, () => ({ setListData }), [setListData]);
  return (
    <View style={styles.list}>
      {shown.map((post, index) => post && <ExpertForumListItem key={index} data={post} {...on} />)}
    </View>
  );
}

const styles = scaled({ list: { gap: 20, backgroundColor: colors.page } });
