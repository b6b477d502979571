import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { leavesPages } from '@/platform/backKey';
import { KeyboardRoom } from '@/platform/KeyboardRoom';
import { type PageHandle, PageView } from '@/platform/PageView';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { afterTransitions } from '@/ui/screens/navigation';
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { nativeScreenOf } from './nativeScreens';
import { routeHook } from './routeHook';

type PageMessage = { type?: string; payload?: { url?: string } | null };

/** A web page inside the app. Pages that exist as screens of the app open those instead. */
export default function VeltraWebView() {
  const goBack = useGoBack();
  const params = useParams<'VeltraWebView'>();
  const navigation = useNavigation();
  const page = useRef<PageHandle>(null);
  // Keeps the first parameters: later changes must not load another page.
  const [{ requestUrl, url, title, showTopNaviBar }] = useState(params);
  const address = webAddress(requestUrl || url);
  const [isLoading, setLoading] = useState(address !== '');
  // Pages of the app's own site have a back button, and tell when they have loaded. Others may not even load.
  const [canBeLeft, setCanBeLeft] = useState(leavesPages);

  const receive = (text: string) => {
    const { type, payload } = readMessage(text);
    if (type === 'NAVIGATE_BACK') goBack();
    if (type !== 'ROUTE_CHANGE') return;
    setCanBeLeft(true);
    const screen = nativeScreenOf(payload?.url);
    if (!screen) return;
    page.current?.goBack();
    afterTransitions(() => navigation.navigate(screen));
  };

  const mayOpen = (address: string) => {
    const screen = nativeScreenOf(address);
    if (screen) navigation.navigate(screen);
    return !screen;
  };

  const content = (
    <View style={styles.page}>
      <PageView
        ref={page}
        source={address}
        title={title?.trim() || '网页'}
        injectedJavaScript={routeHook}
        mayOpen={mayOpen}
        onMessage={receive}
        onLoading={setLoading}
      />
      {isLoading && (
        <View style={styles.loading} role="progressbar" aria-label="加载中">
          <Spinner size="small" color={colors.textFaint} />
        </View>
      )}
      <KeyboardRoom />
    </View>
  );

  if (showTopNaviBar === false && leavesPages) return content;
  return (
    <CommonPageLayout
      title={title?.trim() || (isLoading ? CommonString.LoadMoreList : '')}
      showHeader={!canBeLeft}
      scrollEnabled={false}
      contentBackgroundColor={colors.white}
    >
      {content}
    </CommonPageLayout>
  );
}

/** Only web addresses are opened, not scripts or data. */
const webAddress = (address: unknown) => (typeof address === 'string' && /^https?:\/\//i.test(address) ? address : '');

/** Reads a message of the page. One that isn't meant for the app gives an empty record. */
function readMessage(text: string): PageMessage {
  try {
    return (JSON.parse(text) as PageMessage | null) ?? {};
  } catch {
    return {};
  }
}

const styles = scaled({
  page: { flex: 1, backgroundColor: colors.white },
  loading: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.8)',
  },
});
