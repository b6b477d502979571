/*
 * Lists what the user has published for the chosen lottery, with a press on a row's purchases
 * leading to their detail once the user is signed in. As an observer it renders again when another
 * lottery is chosen, which gives the list a new `tab`.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { ListView } from '@/components/predictions/ListView';
import { LotteryStore, whenSignedIn } from '@/stores';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';

import { SalesListItem } from '../PredictionRow';

/** The predictions on the chosen lottery that the user has published. */
export default observer(function MySales() {
  const navigation = useNavigation();
  // The page's own scrolling is off because the list scrolls. The ids default to '' so that the
  // route gets strings even where a record lacks one.
  return (
    <CommonPageLayout title="我的卖料" scrollEnabled={false} contentBackgroundColor="#FAFAFA">
      <ListView
        call="MySalesRequest"
        tab={LotteryStore.choseGameType?.gameType}
        contentContainerStyle={styles.rows}
        keyOf={({ predictId }) => predictId}
        renderItem={({ item }) => (
          <SalesListItem
            item={item}
            onPurchasePress={({ userId = '', saleUserId: targetUserId = '', predictId = '' }) =>
              whenSignedIn(() => navigation.navigate('PurchasesSalesDetail', { userId, targetUserId, predictId }))
            }
          />
        )}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({ rows: { paddingTop: 16 } });
