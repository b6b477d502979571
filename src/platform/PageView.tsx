import { Asset } from 'expo-asset';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Linking, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

import { mayOpenAddress } from '@/lib/addresses';

export type PageHandle = {
  /** One step back in the page's own history. */
  goBack(): void;
  postMessage(text: string): void;
  runScript(script: string): void;
};

export type PageViewProps = {
  ref?: Ref<PageHandle>;
  /** An address on the web, or a page shipped with the app: `require('@assets/html/page.html')`. */
  source: string | number;
  title?: string;
  style?: StyleProp<ViewStyle>;
  /** Runs in every page that has loaded. */
  injectedJavaScript?: string;
  onMessage?: (text: string) => void;
  /** The page has loaded, or can't be. */
  onLoadEnd?: () => void;
  /** Whether another page is on its way; the first one is from the beginning. */
  onLoading?: (isLoading: boolean) => void;
  /** Whether the view may move on to an address; a browser doesn't ask. */
  mayOpen?: (address: string) => boolean;
};

const EVERYTHING = ['*'];

/** Shows a web page. */
export function PageView(props: PageViewProps) {
  const { ref, source, title, style, injectedJavaScript, mayOpen, onMessage, onLoadEnd, onLoading } = props;
  const view = useRef<WebView>(null);
  const address = useAddress(source);
  const [ends, setEnds] = useState(0);
  const isShipped = typeof source === 'number';

  useImperativeHandle(ref, () => ({
    goBack: () => view.current?.goBack(),
    postMessage: text => view.current?.postMessage(text),
    runScript: script => view.current?.injectJavaScript(`${script}; true;`),
  }));

  const openOutside = (target: string) => {
    if (!mayOpenAddress(target)) return;
    Linking.openURL(target).catch(error => console.warn('Could not open an address:', error));
  };

  /** The view moves on to web pages only; chats, telephone numbers and the like get the app that is made for them. */
  const moveOn = (target: string) => {
    if (/^https?:/i.test(target)) return mayOpen?.(target) ?? true;
    openOutside(target);
    return false;
  };

  if (!address) return null;
  return (
    <WebView
      key={ends}
      ref={view}
      source={{ uri: address }}
      style={[styles.page, style]}
      aria-label={title}
      domStorageEnabled
      mixedContentMode="always"
      textZoom={100}
      // The app's own pages lie in files, play at once, and may ask other hosts for what they show.
      allowFileAccess={isShipped}
      allowUniversalAccessFromFileURLs={isShipped}
      mediaPlaybackRequiresUserAction={!isShipped}
      // By default the view passes all other addresses to the system, even those of files.
      originWhitelist={EVERYTHING}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => isTopFrame === false || moveOn(url)}
      injectedJavaScript={injectedJavaScript}
      onMessage={({ nativeEvent }) => onMessage?.(nativeEvent.data)}
      // Links that open a new window go to the browser. The view itself would ignore them.
      onOpenWindow={({ nativeEvent: { targetUrl } }) => mayOpen?.(targetUrl) !== false && openOutside(targetUrl)}
      // A page that only changes its address reports a start, but no end.
      onLoadStart={({ nativeEvent }) => onLoading?.(nativeEvent.loading)}
      onLoadProgress={({ nativeEvent }) => nativeEvent.progress === 1 && onLoading?.(false)}
      onLoadEnd={() => {
        onLoading?.(false);
        onLoadEnd?.();
      }}
      onError={event => {
        // The system's own page about the failure stays, in the user's language.
        event.preventDefault();
        console.warn('A page did not load:', event.nativeEvent.description);
      }}
      // Android may end a page to get memory, mostly while the app is away. Its view would stay white, so another follows.
      onRenderProcessGone={({ nativeEvent }) => !nativeEvent.didCrash && setEnds(count => count + 1)}
      onHttpError={({ nativeEvent }) => console.warn('A page answered with status', nativeEvent.statusCode)}
    />
  );
}

/** A shipped page becomes a file before it can be shown. */
function useAddress(source: string | number) {
  const [file, setFile] = useState('');
  useEffect(() => {
    if (typeof source === 'string') return;
    let isWanted = true;
    Asset.fromModule(source)
      .downloadAsync()
      .then(({ localUri }) => isWanted && setFile(localUri ?? ''))
      .catch(error => console.warn('A shipped page is missing:', error));
    return () => {
      isWanted = false;
    };
  }, [source]);
  return typeof source === 'string' ? source : file;
}

const styles = StyleSheet.create({ page: { flex: 1 } });
