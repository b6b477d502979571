/*
 * Loads a prediction together with the profile of a person and shows both on one page. With a
 * targetUserId the person is the seller, and the relationship, balance and reward limits are
 * requested as well; without one it is the user given by userId. A second load starts from the
 * prediction of the first and can be repeated alone when the draw is due. The page shows a loading
 * or failure notice until the first load has data.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { useReloadOnceDrawn } from '@/components/lotteries/useReloadOnceDrawn';
import { openPerson } from '@/components/people/openPerson';
import { useReward } from '@/components/rewards/useReward';
import { drawTime } from '@/lib/times';
import { ask, askAt } from '@/services/client';
import { isMe, MarkStore, UserStore } from '@/stores';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { together } from '../together';
import { UserInfoHeader } from '../UserInfoHeader';
import { PredictNumsInfoCard } from './PredictNumsInfoCard';
import { PredictResultCard } from './PredictResultCard';

/** One prediction, for those who may read it, below its seller or the given user. */
export default observer(function PurchasesSalesDetail() {
  const { userId = '', targetUserId = '', predictId = '' } = useParams<'PurchasesSalesDetail'>();
  // An empty targetUserId selects the plain variant, without a relationship, a balance or reward
  // dialogs.
  const isBuying = targetUserId !== '';
  // The signed-in user can be the seller too, for example when coming from their own expert page.
  const isSeller = isBuying && isMe(targetUserId);

  const page = useLoad(
    () => (isBuying ? loadWithSeller(targetUserId, predictId) : together(pageOf(userId, predictId))),
    [userId, targetUserId, predictId],
  );
  // The hooks below run before there is any data, so empty objects stand in for it. In the variant
  // without a seller, relation is undefined in spite of the cast.
  const { profile = {}, prediction: bought, relation } = (page.data ?? {}) as SellersPage;
  // Before the draw only the numbers are missing, so only the prediction is reloaded.
  const { data: prediction = bought ?? {}, reload } = useLoad(
    bought && (() => loadPrediction(predictId)),
    predictId,
    bought,
  );
  // Waits for the draw only when a prediction has loaded and its numbers are missing or empty.
  // Once a reload brings numbers, the condition turns false.
  useReloadOnceDrawn(!!bought && !prediction.numsInfo?.length, drawTime(prediction.openDate), reload);
  const reward = useReward({ targetUserId, username: profile.nickname });

  // This return has to stay below all the hooks, since React needs them in the same order on each
  // render.
  if (!page.data || page.failed) {
    return (
      <CommonPageLayout title="查看资料" scrollEnabled={false}>
        <NoContent loading={page.loading} failed={page.failed} failure={page.failure} onRetry={page.reload} />
      </CommonPageLayout>
    );
  }
  // For a seller both flags of the header compare the two ids. ExpertPage passes the same id
  // twice, so on the seller's own prediction both are false. For other people the relationship
  // flag serves as the starting value and '0' means not followed.
  return (
    <CommonPageLayout title="查看资料">
      <UserInfoHeader
        userInfo={profile}
        isFollowing={
          isSeller ? userId !== targetUserId : MarkStore.isFollowed(targetUserId, relation?.relationFlag !== '0')
        }
        isBuyingMode={isSeller ? userId !== targetUserId : isBuying}
        onFollowPress={() => void MarkStore.follow(targetUserId, true, { tellsSilence: true })}
        onRewardPress={reward.open}
        isRewarding={reward.isOpening}
        onProfilePress={() => openPerson(profile.userId, profile)}
      />
      <View style={styles.cards}>
        <PredictResultCard data={prediction} />
        <PredictNumsInfoCard data={prediction} />
      </View>
      {isBuying && reward.dialogs}
    </CommonPageLayout>
  );
});

/**
 * Used by the first load and by the reload after the draw, so both bring the same kind of record.
 */
const loadPrediction = (predictId: string) => ask('requestPredictDetailById', { predictId });

const pageOf = (userId: string, predictId: string) => ({
  profile: MarkStore.learnFans(userId, askAt('getOtherUserinfo', userId)),
  prediction: loadPrediction(predictId),
});

/** The balance has changed when the prediction was bought a moment ago. */
async function loadWithSeller(sellerId: string, predictId: string) {
  // The five requests are made while this object is being built, so none waits for the answer of
  // another.
  const outcome = await together({
    ...pageOf(sellerId, predictId),
    relation: ask('requestRelationship', { targetUserId: sellerId, direct: '1' }),
    balance: ask('getUserScoreInfo'),
    limits: ask('getUserScoreRewardLimitInfo'),
  });
  // Without a balance in the answer, the one in the store is left as it was.
  if (outcome.ok && outcome.data?.balance) UserStore.setBalance(outcome.data.balance);
  return outcome;
}

/**
 * Taken from what loadWithSeller returns: the successful outcome's data, without undefined. A
 * request added there appears in this type by itself.
 */
type SellersPage = NonNullable<Extract<Awaited<ReturnType<typeof loadWithSeller>>, { ok: true }>['data']>;

const styles = scaled({ cards: { padding: 20, gap: 20 } });
