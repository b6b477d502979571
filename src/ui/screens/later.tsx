import { type ComponentType, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { RouteName } from '@/lib/routes';

import { useRetry } from '../hooks/useRetry';
import { LoadErrorView } from '../lists/LoadErrorView';
import { Spinner } from '../Spinner';
import { CommonPageLayout } from './CommonPageLayout';
import { ErrorBoundary } from './ErrorBoundary';

type Load<P> = () => Promise<{ default: ComponentType<P> }>;

/** Shows while the code is loading, and with `retry` when it could not be loaded or has thrown. */
type Instead = ComponentType<{ retry?: () => void }>;

/**
 * A screen whose code loads when it first opens, or earlier by its `preload`. It has a back button even while it loads.
 */
export const later = <P extends object>(load: Load<P>) => comingLater(load, Page);

/** Whether a screen belongs to the user's own account. That may depend on its parameters. */
type IsOwn = (params: Record<string, unknown>, owner: string) => boolean;
export type Screen = ComponentType & { isOwn?: IsOwn };
/** A feature's screens by route. */
export type Screens = Partial<Record<RouteName, Screen>>;

/** A screen of the user's own account. After an expired session it is kept for the same user. */
export const ownScreen = <P extends object>(load: Load<P>, isOwn: IsOwn = () => true) =>
  Object.assign(later(load), { isOwn });

/** The same for a screen of the tabs, which stay below it. */
export const laterTab = <P extends object>(load: Load<P>) => comingLater(load, Body);

/** The same for a part of a screen, like a dialog or a text. It shows nothing while it loads or when that fails. */
export const laterPart = <P extends object>(load: Load<P>) => comingLater(load, Nothing);

const Page: Instead = ({ retry }) => (
  <CommonPageLayout scrollEnabled={false}>
    <Body retry={retry} />
  </CommonPageLayout>
);

const Body: Instead = ({ retry }) => (retry ? <LoadErrorView onRetry={retry} /> : <Spinner style={styles.spinner} />);

const Nothing: Instead = () => null;

function comingLater<P extends object>(load: Load<P>, Instead: Instead) {
  let Loaded: ComponentType<P> | undefined;
  /** Tries twice, since a change of network interrupts a request only for a moment. */
  const loadOnce = async () => void (Loaded ??= (await load().catch(load)).default);

  function Content(props: P) {
    // The code may arrive between this drawing and the effect below.
    const [isHere, setHere] = useState(!!Loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();
    useEffect(() => {
      if (isHere) return;
      loadOnce().then(
        () => setHere(true),
        error => setFailure({ error }),
      );
    }, [isHere]);
    if (failure) throw failure.error;
    return Loaded ? <Loaded {...props} /> : <Instead />;
  }

  function Failed({ retry }: { retry: () => void }) {
    useRetry(true, retry);
    return <Instead retry={retry} />;
  }

  const Later = (props: P) => (
    <ErrorBoundary instead={retry => <Failed retry={retry} />}>
      <Content {...props} />
    </ErrorBoundary>
  );
  /** A failure doesn't matter here: the screen loads its code again when it opens. */
  const preload = () => loadOnce().catch(() => {});
  return Object.assign(Later, { preload });
}

const styles = StyleSheet.create({ spinner: { flex: 1 } });
