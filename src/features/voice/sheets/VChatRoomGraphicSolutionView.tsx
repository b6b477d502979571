/*
 * Lists graphic solutions for the newspaper of the current room in a sheet. The issue id comes
 * from the room's record and drives a single request; its answer becomes cards, or a notice while
 * there are none. A tap on a card or its author closes the sheet and then opens the matching page.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView } from 'react-native';

import type { GraphicSolutionRecord } from '@/lib/records';
import { ask } from '@/services/client';
import { Sheet } from '@/ui/dialogs/Sheet';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { scaled } from '@/ui/sizing';

import { useRoomPages } from '../room/useRoomPages';
import { type SheetProps, useVoice } from '../room/voiceContext';
import { SolutionCard } from './SolutionCard';

/** The graphic solutions of the newspaper that the room explains. */
export const VChatRoomGraphicSolutionView = (props: SheetProps) => (
  <Sheet {...props} title="热门图解" style={styles.sheet}>
    <Solutions onClose={props.onClose} />
  </Sheet>
);

/** The first page is all that there is room for. */
const MOST = 20;

const Solutions = observer(function Solutions({ onClose }: Pick<SheetProps, 'onClose'>) {
  const { issueId, title = '' } = useVoice().room.roomInfo ?? {};
  const { showPerson, showSolution } = useRoomPages();
  const load = () => ask('graphicSolutionGroupListRequest', { page: 1, size: MOST, issueId });
  // Without an id, or with one of blanks alone, useLoad gets no function to call, so no request
  // goes out.
  const { data, loading, failed, failure, reload } = useLoad(issueId?.trim() ? load : undefined, issueId);

  // The sheet closes even when the record lacks the id; then no page opens.
  const leadTo = (open: (id: string) => void, id?: string) => {
    onClose();
    if (id) open(id);
  };
  // The heading is built from the room's title, so all cards of a list share it.
  const row = (solution: GraphicSolutionRecord) => (
    <SolutionCard
      key={solution.postId}
      title={`${title}图解`}
      solution={solution}
      itemClick={() => leadTo(showSolution, solution.postId)}
      onHeadClick={() => leadTo(showPerson, solution.postUserId)}
    />
  );
  // A missing list and an empty one end here alike. Loading counts only with an issue id; a room
  // without a newspaper would otherwise seem to wait for a request that was never sent.
  if (!data?.list?.length)
    return (
      <NoContent
        loading={!!issueId?.trim() && loading}
        failed={failed}
        failure={failure}
        onRetry={() => void reload()}
        emptyText="没有更多讯息了～"
      />
    );
  // A plain ScrollView draws all rows at once, which suits a list asked for with a size of 20.
  return (
    <ScrollView bounces={false} showsVerticalScrollIndicator={false}>
      {data.list.map(row)}
      <ListEnd />
    </ScrollView>
  );
});

const styles = scaled({ sheet: { minHeight: 600, maxHeight: 1080 } });
