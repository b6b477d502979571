import { StackActions, useIsFocused, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';
import type { AppEvents } from '@/lib/events';
import type { RootStackParamList, RouteName } from '@/lib/routes';
import { useAppEvent } from '@/ui/hooks/useAppEvent';
import { afterTransitions, closeFrom, findTopScreen, navigationRef, uncover } from '@/ui/screens/navigation';

import { overlayControl } from './OverlayButton';

/** A screen with its parameters. */
export type Target = { [N in RouteName]: [name: N, params: RootStackParamList[N]] }[RouteName];

type Props = {
  /** This event leads back to the room. */
  event: keyof AppEvents & ('closeVChat' | 'closeChat');
  backView: RouteName;
  target?: Target;
};

let openViews = 0;

/** An empty screen between a room and what was opened from it. It leads on at once, both ways. */
export function RoutingView({ event, backView, target }: Props) {
  const route = useRoute();
  const isSeen = useIsFocused();
  const hasOpened = useRef(false);

  const goBack = () => {
    overlayControl.hideOverlayButton();
    // The room may have ended meanwhile.
    if (!uncover(backView)) afterTransitions(() => closeFrom(route));
  };
  useAppEvent(event, goBack);

  // It shows once when it opens, and again when the user leaves its target.
  const appear = useEffectEvent(() => {
    const isNew = !hasOpened.current;
    hasOpened.current = true;
    const [name, params] = target ?? [];
    if (isNew && name) navigationRef.dispatch(StackActions.push(name, params));
    if (findTopScreen() === route.key) goBack();
    else overlayControl.showOverlayButton();
  });
  useEffect(() => {
    if (isSeen) appear();
  }, [isSeen]);

  useEffect(() => {
    openViews++;
    return () => {
      if (--openViews === 0) overlayControl.hideOverlayButton();
    };
  }, []);

  return <View style={styles.page} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
