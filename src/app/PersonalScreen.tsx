import { observer } from 'mobx-react-lite';
import { type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { UserStore } from '@/stores';
import { LoadErrorView } from '@/ui/lists/LoadErrorView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import type { Screen } from '@/ui/screens/later';

type Props = { screen?: Screen; params?: object; children: ReactElement };

/**
 * A screen, and whose it is. It begins anew when another person signs in on it. When the session has ended by itself, a
 * screen of the own account is covered until somebody has signed in again: its owner finds it as it was.
 */
export const PersonalScreen = observer(function PersonalScreen({ screen, params, children }: Props) {
  const { userId, isExpired } = UserStore;
  const [visit, setVisit] = useState({ owner: userId, count: 0, hasBegun: !isExpired });
  // A guest's screen is for whoever signs in on it.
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
