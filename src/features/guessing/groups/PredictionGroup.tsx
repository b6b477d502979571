/*
 * Lists the predictions for one issue, page by page, and opens the pressed one in its detail
 * screen. The list is also tied to the return to this screen through pages.revisit.
 */
import { useNavigation } from '@react-navigation/native';

import type { PredictionRecord } from '@/lib/records';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { pagesOf } from '@/ui/lists/pagesOf';
import { usePages } from '@/ui/lists/usePages';

import { GROUP_LIST, GROUP_PAGE } from './groupLists';
import { GuessGroupCell } from './GuessGroupCell';

/**
 * The predictId serves both as the identity of a row in usePages and as the postId of the detail
 * screen.
 */
const keyOf = ({ predictId }: PredictionRecord) => predictId;

/** The predictions for a newspaper issue. */
export function PredictionGroup({ issueId }: { issueId: string }) {
  // A prediction without a bizId opens under the issueId of this list.
  const navigation = useNavigation();
  const pages = usePages(pagesOf('listPlayTypeForGalleryRequest', { bizId: issueId }, GROUP_PAGE), { keyOf });
  useOnReturn(pages.revisit);
  return (
    <PageList
      pages={pages}
      {...GROUP_LIST}
      renderItem={({ item }) => (
        <GuessGroupCell
          cellModel={item}
          focusClick={({ predictId, bizId = issueId }) =>
            navigation.navigate('GuessingGroupDetail', { postId: predictId, issueId: bizId })
          }
        />
      )}
    />
  );
}
