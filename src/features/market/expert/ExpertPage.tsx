/*
 * Shows an expert's profile above two tabs of predictions and leads from a row to its detail
 * screen or to a purchase. The data, the chosen tab and the type of play live in useExpert; this
 * component turns them into rows of one list and sends each switch back through openTab. A press
 * on a current row opens what the user owns or has paid for and offers the rest for sale. A
 * purchase is remembered in a ref, and the current tab is loaded again on the next return to the
 * screen.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { SectionList, View } from 'react-native';

import { openPerson } from '@/components/people/openPerson';
import { isOwned, usePurchase } from '@/components/predictions/usePurchase';
import { useReward } from '@/components/rewards/useReward';
import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { type CurrentSenseGroup, type PlayTypeNode, type PredictionRecord, reasonOf } from '@/lib/records';
import { isMe, MarkStore, UserStore, whenSignedIn } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { ListEnd } from '@/ui/lists/ListEnd';
import { NoContent } from '@/ui/lists/NoContent';
import { VelToast } from '@/ui/overlays/Toast';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { pt, scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { ExpertOpenedPageCell } from '../PredictionRow';
import { UserInfoHeader } from '../UserInfoHeader';
import { ExpertCurrentPageCell } from './ExpertCurrentPageCell';
import { PlayTypeTabBar } from './PlayTypeTabBar';
import { type ExpertTab, useExpert } from './useExpert';

const tabs: { key: ExpertTab; title: string }[] = [
  { key: 'current', title: '本期推荐' },
  { key: 'past', title: '历史推荐' },
];

/**
 * Exactly one of the two fields is set. The undefined counterpart lets TypeScript conclude from a
 * missing group that past is there.
 */
type Row = { group: CurrentSenseGroup; past?: undefined } | { group?: undefined; past: PredictionRecord };

/** An expert of the market: the record, what is on sale for the next draw, and what came of earlier predictions. */
export default observer(function ExpertPage() {
  const { targetUserId = '' } = useParams<'ExpertPage'>();
  const navigation = useNavigation();
  const expert = useExpert(targetUserId);
  const { tab, playType, openTab, page, current, past } = expert;
  const isOwn = isMe(targetUserId);
  // useExpert requests no profile for the user's own page, so that one comes from the store.
  const profile = isOwn ? UserStore.userInfo : page?.profile;

  const reward = useReward({ targetUserId, username: profile?.nickname, opensAtOnce: true });
  // A ref, because nothing on screen depends on it and setting it needs no new render.
  const hasBought = useRef(false);
  const { offer, alert } = usePurchase({
    bought: () => (hasBought.current = true),
    failed: failure => {
      // The user owns it already, but the list doesn't know that: after a reload the next tap opens it.
      if (isOwned(failure)) void openTab('current');
      else VelToast.toast(failure.errMessage || '购买失败');
    },
  });
  // The row still says that it isn't paid for until the list is loaded again. Clearing the mark
  // afterwards keeps later returns from reloading. openTab also goes back to the current tab if
  // the user had left it.
  useOnReturn(() => {
    if (hasBought.current) void openTab('current');
    hasBought.current = false;
  });

  const list = useRef<SectionList<Row>>(null);
  // offset is how far the list is scrolled and head is the height of the profile above the tabs.
  // Both are kept in a ref, so that scrolling doesn't render the page again.
  const place = useRef({ offset: 0, head: 0 });
  /** Switches the tab or the type of play, and scrolls to the first row. */
  const show = (next: ExpertTab, chosen?: PlayTypeNode) => {
    const { offset, head } = place.current;
    // Moves the list only when the tabs already stick to the top. With a head of 300 and an offset
    // of 900 it jumps to 300, where the first row lies right below the tabs; at an offset of 120
    // the profile is still in view and nothing moves.
    if (offset > head) list.current?.getScrollResponder()?.scrollTo({ y: head, animated: false });
    // Without a chosen type openTab falls back to all types, so pressing a tab also resets the
    // type of play.
    void openTab(next, chosen);
  };

  // The expert is passed as both ids, which makes the detail screen load the seller's variant.
  const open = (predictId = '') =>
    navigation.navigate('PurchasesSalesDetail', { userId: targetUserId, targetUserId, predictId });
  const view = useThrottle(({ senseList = [] }: CurrentSenseGroup) =>
    whenSignedIn(() => {
      // useExpert gives each row at most one prediction, so the first is the one that was pressed.
      const [prediction] = senseList;
      // There is a record in this type of play, but nothing to buy.
      if (!prediction) return VelToast.toast(CommonString.NoDataText);
      const { predictionId = '', isSelf, hasPay, point } = prediction;
      // One's own and paid predictions skip the purchase. The others are offered with the expert
      // as the seller, and usePurchase reports back through bought or failed above.
      if (isSelf === 'y' || hasPay === 'y') open(predictionId);
      else offer({ predictId: predictionId, sellerId: targetUserId, point });
    }),
  );

  // The failure may come from the page or from a tab, as useExpert joins them, so a tab that fails
  // to load also replaces the whole page. Retrying starts over on the current tab.
  if (expert.loading || expert.failure) {
    return (
      <CommonPageLayout title="专家主页" scrollEnabled={false}>
        <NoContent
          loading={expert.loading}
          failed
          failure={expert.failure}
          failedText={`加载失败：${reasonOf(expert.failure)}`}
          onRetry={expert.retry}
        />
      </CommonPageLayout>
    );
  }

  // past is undefined until its first answer, which gives no rows and lets the footer show
  // loading. An empty list gives no rows either, but then the footer shows that there is no
  // content.
  const rows: Row[] = tab === 'current' ? current.map(group => ({ group })) : (past ?? []).map(row => ({ past: row }));
  // There is a single section, used so that its header with the tabs can stick to the top. Rows
  // split from one group share their gameName, so the key prefers the predictionId; the name and
  // then the index serve only rows without one.
  return (
    <CommonPageLayout title="专家主页" scrollEnabled={false}>
      <SectionList<Row>
        ref={list}
        onScroll={({ nativeEvent }) => (place.current.offset = nativeEvent.contentOffset.y)}
        sections={[{ data: rows }]}
        stickySectionHeadersEnabled
        showsVerticalScrollIndicator={false}
        keyExtractor={(row, index) =>
          (row.past ?? row.group?.senseList?.[0])?.predictionId ?? row.group?.gameName ?? String(index)
        }
        ListHeaderComponent={
          <View onLayout={({ nativeEvent }) => (place.current.head = nativeEvent.layout.height)}>
            <UserInfoHeader
              userInfo={profile}
              isFollowing={isOwn || MarkStore.isFollowed(targetUserId, page?.relation?.relationFlag !== '0')}
              isBuyingMode={!isOwn}
              onFollowPress={() => void MarkStore.follow(targetUserId, true, { tellsSilence: true })}
              onRewardPress={reward.open}
              onProfilePress={() => openPerson(targetUserId, profile)}
            />
          </View>
        }
        renderSectionHeader={() => (
          <View style={styles.tabs}>
            <Tabs tabs={tabs} chosen={tab} onPress={next => show(next)} />
            {tab === 'past' && (
              <PlayTypeTabBar
                predictList={page?.playTypes?.list}
                predictData={playType}
                chooseItem={chosen => show('past', chosen)}
              />
            )}
          </View>
        )}
        renderItem={({ item: { group, past: row } }) =>
          group ? (
            <ExpertCurrentPageCell item={group} onPurchasePress={view} />
          ) : (
            <ExpertOpenedPageCell
              item={row}
              onPurchasePress={({ predictionId }) => whenSignedIn(() => open(predictionId))}
            />
          )
        }
        renderSectionFooter={() =>
          rows.length ? (
            <ListEnd />
          ) : (
            <NoContent loading={tab === 'past' && !past} failed={false} onRetry={expert.retry} />
          )
        }
      />
      {alert}
      {reward.dialogs}
    </CommonPageLayout>
  );
});

const styles = scaled({ tabs: { borderBottomWidth: pt(1), borderBottomColor: colors.line } });
