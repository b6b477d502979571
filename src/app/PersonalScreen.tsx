import { observer } from 'mobx-react-lite';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { UserStore } from '@/stores';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import type { Screen } from '@/ui/screens/later';

type Props = { screen?: Screen; params?: object; children: ReactElement };

/**
 * Ties a screen to the user who opened it; for another user it starts again. After an expired session, a screen of the
 * user's own account is covered until somebody signs in. The same user then finds it unchanged.
 */
export const PersonalScreen = observer(function PersonalScreen({ screen, params, children }: Props) {
  const { userId, isExpired } = UserStore;
  const [visit, setVisit] = useState({ owner: userId, count: 0, hasBegun: !isExpired });
  // A screen that a guest has opened belongs to the next user who signs in.
  if (userId && userId !== visit.owner) {
    setVisit({ owner: userId, count: visit.count + (visit.owner ? 1 : 0), hasBegun: true });
  }
  const isClosed = isExpired && !!screen?.isOwn?.({ ...params }, visit.owner);
  return (
    <>
      <View key={visit.count} style={styles.screen} aria-hidden={isClosed}>
        {(visit.hasBegun || !isClosed) && children}
      </View>
      {isClosed && (
        <View style={StyleSheet.absoluteFill}>
          <CommonPageLayout scrollEnabled={false}>
            <LoadErrorView failure={ENDED} />
          </CommonPageLayout>
        </View>
      )}
    </>
  );
});

const ENDED = { errCode: '10006' };

const styles = StyleSheet.create({ screen: { flex: 1 } });
