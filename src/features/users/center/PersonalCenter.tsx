/*
 * Shows a person's public page: a profile block on top and their posts in two tabs below. Three
 * things are asked for by `userId`: the profile, whether the user follows this person, and, after
 * a pause, the recording of the visit. The profile decides what is visible: what the route already
 * knew stands in until it arrives, and the posts stay hidden while it loads. Follow state goes
 * through `MarkStore`, and a change of it is announced as an event to other screens.
 */
import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import { isMe, MarkStore, UserStore } from '@/stores';
import { CustomBackButton } from '@/ui/buttons/CustomBackButton';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { afterTransitions, closeScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Tabs } from '@/ui/tabs/Tabs';
import { Text } from '@/ui/Text';

import { DISCOVER_POSTS, EXPERT_POSTS } from '../forumFilters';
import { PersonalCenterStore } from './PersonalCenterStore';
import { type CreateListHandle, PersonalCreateList } from './PersonalCreateList';
import { ProfileBlock } from './ProfileBlock';

/**
 * The keys are forum ids: the chosen one goes to the post list as its `forumId` and as its React
 * key, so changing tabs mounts a new list.
 */
const tabs = [
  { key: EXPERT_POSTS, title: '高手论坛' },
  { key: DISCOVER_POSTS, title: '发现' },
] as const;

/**
 * In milliseconds, both for closing the page of a missing person and for counting a visit.
 */
const PAUSE = 2000;

/** Anybody's public page: who they are, what others make of them, and their latest posts. */
export default observer(function PersonalCenter() {
  const route = useRoute();
  const close = () => closeScreen(route);
  // Whatever else the route carries is shown as the profile until the real one has loaded.
  const { targetUserId, ...known } = useParams<'PersonalCenter'>();
  const userId = String(targetUserId);
  const [forum, setForum] = useState<(typeof tabs)[number]['key']>(EXPERT_POSTS);
  // Points to the list of the chosen tab, as just one is mounted at a time.
  const posts = useRef<CreateListHandle>(null);

  const profile = useLoad(async () => {
    const outcome = await PersonalCenterStore.requestOtherUserInfoData(userId);
    // There is no such person. The page closes after the user has read the service's message.
    if (!outcome.ok && outcome.answered) setTimeout(() => afterTransitions(close), PAUSE);
    // A failure is returned too, so that `useLoad` can tell it to the page.
    return outcome;
  }, userId);

  const isOwn = isMe(userId);
  const { isLogin } = UserStore;
  // Nothing is asked about oneself. `isLogin` is part of the key because the answer depends on who
  // is asking, so logging in or out asks again.
  useLoad(isOwn ? undefined : () => loadFollow(userId), [userId, isLogin]);

  useEffect(() => {
    // Short visits count too, so the timer isn't cleared.
    setTimeout(() => void PersonalCenterStore.addVisitRequestActions(userId), PAUSE);
  }, [userId]);

  // Runs when the follow button reports a change. The event carries 'y' or 'n', not a boolean, and
  // its listeners must expect that.
  const tellFollow = (isFollowed: boolean) => {
    emitEvent('DETAIL_NOTE_STATUS_CHANGES', { postUserId: userId, isFollow: isFollowed ? 'y' : 'n' });
    if (forum === EXPERT_POSTS) posts.current?.reloadPage();
  };

  // Takes the whole page away only if there is no profile and the failure is an `Error`. With any
  // other failure the block keeps showing the known fields.
  const isLost = !profile.data && profile.failure instanceof Error;
  return (
    <CommonPageLayout
      headerComponent={<Header onBack={close} />}
      headerBackgroundColor={colors.primary}
      scrollEnabled={false}
    >
      {isLost ? (
        <LoadErrorView failure={profile.failure} onRetry={profile.reload} />
      ) : (
        <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
          <ProfileBlock
            userId={userId}
            profile={profile.data ?? known}
            loading={profile.loading}
            onFollow={tellFollow}
          />
          {profile.loading && <Spinner style={styles.rest} />}
          {/* The posts load unseen, since the profile above would move them when it has loaded. */}
          <View style={profile.loading ? styles.unseen : styles.rest}>
            <Tabs tabs={tabs} chosen={forum} onPress={setForum} />
            <PersonalCreateList key={forum} ref={posts} targetUserId={userId} forumId={forum} />
          </View>
        </ScrollView>
      )}
    </CommonPageLayout>
  );
});

/** Whether the user follows somebody: every screen shows what `MarkStore` knows of it. */
async function loadFollow(targetUserId: string) {
  // One request serves both uses: the promise feeds the store and is returned as the result.
  const answer = PersonalCenterStore.requestRelationship(targetUserId);
  // The id is added last, so it replaces any in the answer. A refusal or an empty answer becomes
  // an empty list, which teaches the store nothing about this person.
  const follows = answer.then(outcome => (outcome.ok && outcome.data ? [{ ...outcome.data, targetUserId }] : []));
  // Awaited before returning, so the store has finished learning when the load counts as done.
  await MarkStore.learnFollows(follows);
  return answer;
}

const Header = ({ onBack }: { onBack: () => void }) => (
  <View style={styles.header}>
    <Text style={styles.title} role="heading">
      用户主页
    </Text>
    <CustomBackButton onPress={onBack} color={colors.white} style={styles.back} />
  </View>
);

/**
 * The back button is placed absolutely, so it takes no width and the title stays in the middle.
 */
const styles = scaled({
  page: { flexGrow: 1 },
  rest: { flexGrow: 1 },
  unseen: { display: 'none' },
  header: { height: 80, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.primary },
  title: { fontSize: 40, lineHeight: 54, fontWeight: '600', color: colors.white },
  back: { position: 'absolute', left: 20, top: 10, marginLeft: 0 },
});
