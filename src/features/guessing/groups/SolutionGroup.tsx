/*
 * Lists the graphic solutions of one issue, page by page, and opens the pressed one in its detail
 * screen. It passes pages.revisit to useOnReturn, so coming back to the screen revisits the list.
 */
import { useNavigation } from '@react-navigation/native';

import type { GraphicSolutionRecord } from '@/lib/records';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';

import { GraphicGroupCell } from './GraphicGroupCell';
import { GROUP_LIST, GROUP_PAGE } from './groupLists';

/**
 * The postId identifies a row in usePages and is also what the detail screen is opened with.
 */
const keyOf = ({ postId }: GraphicSolutionRecord) => postId;

/** The graphic solutions of a newspaper issue. */
export function SolutionGroup({ issueId }: { issueId: string }) {
  const navigation = useNavigation();
  const pages = usePages(pagesOf('graphicSolutionGroupListRequest', { issueId }, GROUP_PAGE), { keyOf });
  useOnReturn(pages.revisit);
  return (
    <PageList
      pages={pages}
      {...GROUP_LIST}
      renderItem={({ item }) => (
        <GraphicGroupCell
          cellModel={item}
          focusClick={({ postId }) => navigation.navigate('GraphicSolutionDetail', { postId })}
        />
      )}
    />
  );
}
