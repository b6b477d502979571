/*
 * Lists what the user bought on the chosen lottery and leads from a row to the prediction or to
 * its seller. As an observer it renders again when the chosen lottery changes, which gives
 * ListView another tab. Only opening the prediction asks for a signed-in user.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { ListView } from '@/components/predictions/ListView';
import { LotteryStore, whenSignedIn } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { PurchaseRow } from './PurchaseRow';

/** The predictions on the chosen lottery that the user has bought. */
export default observer(function MyPurchases() {
  const navigation = useNavigation();
  return (
    <CommonPageLayout title="购买记录" scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      <ListView
        call="MyPurchasesRequest"
        tab={LotteryStore.choseGameType?.gameType}
        keyOf={({ id }) => id}
        renderItem={({ item }) => {
          // Renames the fields to the parameters of the two screens. A missing id becomes an empty
          // string, and an empty targetUserId makes the detail screen load the variant without a
          // seller.
          const { userId = '', saleUserId: targetUserId = '', predictionId: predictId = '' } = item;
          return (
            <PurchaseRow
              item={item}
              onPress={() =>
                whenSignedIn(() => navigation.navigate('PurchasesSalesDetail', { userId, targetUserId, predictId }))
              }
              onSellerPress={() => navigation.navigate('ExpertPage', { userId, targetUserId })}
            />
          );
        }}
      />
    </CommonPageLayout>
  );
});
