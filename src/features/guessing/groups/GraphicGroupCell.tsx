/*
 * Turns a graphic solution into a pressable card with a title, an excerpt of the post and the
 * author's row. A press hands back the whole record, so the list around the card decides where it
 * leads.
 */
import { excerptOf } from '@/components/posts/ExpertForumListItem';
import { PostExcerpt } from '@/components/posts/PostExcerpt';
import type { GraphicSolutionRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { Text } from '@/ui/Text';

import { issueText } from '../graphicTitles';
import { AuthorLine } from './AuthorLine';
import { groupStyles } from './groupStyles';

type Props = { cellModel: GraphicSolutionRecord; focusClick: (solution: GraphicSolutionRecord) => void };

/** How a solution of a newspaper issue begins. */
export const GraphicGroupCell = ({ cellModel, focusClick }: Props) => {
  // A record without issueDTO still gets a title: both reads of it are optional, and 图解 is
  // appended regardless.
  const { issueDTO, postContent, avatar, nickname, postTime } = cellModel;
  return (
    <Touchable exact style={groupStyles.card} role="link" testID="solution" onPress={() => focusClick(cellModel)}>
      <Text style={groupStyles.title}>{`${issueText(issueDTO?.issue)}${issueDTO?.newspaperName ?? ''}图解`}</Text>
      <PostExcerpt html={excerptOf(postContent)} />
      <AuthorLine avatar={avatar} nickname={nickname} time={postTime} />
    </Touchable>
  );
};
