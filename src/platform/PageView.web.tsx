import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PageViewProps } from './PageView';

/** A page may do everything except replace the app. */
const ALLOWED =
  'allow-scripts allow-same-origin allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-downloads';

/** A frame. What comes from another host can't be scripted or stepped back; its pages post their messages themselves. */
export function PageView(props: PageViewProps) {
  const { ref, source, title, style, injectedJavaScript, onMessage, onLoadEnd, onLoading } = props;
  const frame = useRef<HTMLIFrameElement>(null);
  // Here the bundler gives a shipped page as its path on the app's own host.
  const address = String(source);
  const isShipped = address.startsWith('/');

  const runScript = (script: string) => {
    const page = frame.current?.contentDocument;
    if (!page) return;
    const element = page.createElement('script');
    element.textContent = script;
    page.head.append(element);
    element.remove();
  };

  useImperativeHandle(ref, () => ({
    goBack: () => frame.current?.contentDocument?.defaultView?.history.back(),
    postMessage: text => frame.current?.contentWindow?.postMessage(text, '*'),
    runScript,
  }));

  const receive = useEffectEvent((event: MessageEvent) => {
    const isOurs = event.source === frame.current?.contentWindow;
    if (isOurs && typeof event.data === 'string') onMessage?.(event.data);
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const finish = () => {
    if (injectedJavaScript) runScript(injectedJavaScript);
    onLoading?.(false);
    onLoadEnd?.();
  };

  if (!address) return null;
  return (
    <View style={[styles.page, style]}>
      <iframe
        ref={frame}
        src={address}
        title={title}
        allow="autoplay; fullscreen; clipboard-write"
        sandbox={isShipped ? undefined : ALLOWED}
        style={{ flex: 1, border: 0 }}
        onLoad={finish}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
