/*
 * Chooses between the user's followers and a list of suggested people. Guests, who have no writer,
 * get the suggestions at once; a signed-in user gets them in full when there are no followers, or
 * as a closable block after the last follower. The writer is the key of Followers, so a change of
 * account mounts it afresh with new state.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { UserStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { ListEnd } from '@/ui/lists/ListEnd';
import { PageList } from '@/ui/lists/PageList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { FollowerCell } from './FollowerCell';
import { TalentBlock, TalentList } from './TalentList';
import { useFollowers } from './useFollowers';

/** The user's new followers, and below them suggested people to follow. Guests see only those. */
export default observer(function FollowedList() {
  const { writer } = UserStore;
  return (
    <CommonPageLayout title="已关注" scrollEnabled={false}>
      {writer ? <Followers key={writer} /> : <TalentList />}
    </CommonPageLayout>
  );
});

function Followers() {
  const pages = useFollowers();
  const [isClosed, setClosed] = useState(false);
  // Replaces the plain refresh of the pages, so that pulling the list also brings back a closed
  // block of suggestions.
  const refresh = () => {
    setClosed(false);
    return pages.refresh();
  };
  useOnReturn(() => {
    setClosed(false);
    void pages.revisit();
  });

  const { rows, ended, failed, failure, retry } = pages;
  // An empty list counts only once it has ended; until then PageList stays in charge of loading
  // and failure.
  if (ended && !rows.length) return <TalentList />;
  const end =
    ended && !isClosed ? (
      <TalentBlock onClose={() => setClosed(true)} />
    ) : (
      <ListEnd more={!ended} failure={failure} onRetry={failed ? retry : undefined} />
    );
  return (
    <PageList
      pages={{ ...pages, refresh }}
      contentContainerStyle={styles.list}
      renderItem={({ item }) => <FollowerCell item={item} />}
      ListFooterComponent={rows.length ? end : null}
    />
  );
}

const styles = scaled({ list: { padding: 20, gap: 20 } });
