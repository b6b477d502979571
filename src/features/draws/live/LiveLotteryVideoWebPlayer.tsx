import playerPage from '@assets/live/LiveLotteryVideo.html';
import { observer } from 'mobx-react-lite';
import { type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';

import type { LotteryTypeCode } from '@/lib/records';
import { type PageHandle, PageView } from '@/platform/PageView';
import { LIVE_STREAM_URL } from '@/services/settings';
import { LotteryStore } from '@/stores';
import { calculateResponsiveWidth, DESIGN_WIDTH } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';

import { playerScene } from './playerScene';

type Props = {
  lotteryType: LotteryTypeCode;
  /** The draw runs and can be seen. */
  isPlaying: boolean;
};

/** The page needs this function to send messages to the app, which ignores them. */
const BRIDGE = `window.bridge = {
  postMessage(data) {
    const text = JSON.stringify(data);
    if (window.ReactNativeWebView) window.ReactNativeWebView.postMessage(text);
    else window.parent.postMessage(text, '*');
  },
};
true;`;

const SIZE = { width: calculateResponsiveWidth(DESIGN_WIDTH), height: calculateResponsiveWidth(421) };

/** Shows a draw while it is being made, on a web page that comes with the app and is controlled by commands. */
export const LiveLotteryVideoWebPlayer = observer(function LiveLotteryVideoWebPlayer({
  lotteryType,
  isPlaying,
}: Props) {
  const page = useRef<PageHandle>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  const lottery = LotteryStore.findLotteryCreateData('gameTypeCode', lotteryType);
  const scene = JSON.stringify({
    ...playerScene(LotteryStore.latest.of(lotteryType), lottery, Date.now()),
    isShown: isPlaying,
    stream: LIVE_STREAM_URL,
  });

  useEffect(() => {
    if (isLoaded) send(page, 'draw', JSON.parse(scene));
  }, [isLoaded, scene]);

  useEffect(() => {
    if (!isPlaying) return;
    send(page, 'stop');
    play(page, lotteryType);
    return () => send(page, 'stop');
  }, [isPlaying, lotteryType]);

  const finishLoading = () => {
    play(page, lotteryType);
    setIsLoaded(true);
  };

  return (
    <>
      <PageView ref={page} source={playerPage} title="开奖直播" injectedJavaScript={BRIDGE} onLoadEnd={finishLoading} />
      {!isLoaded && <Spinner style={StyleSheet.absoluteFill} />}
    </>
  );
});

type Page = RefObject<PageHandle | null>;

/** Sends a command to the page. It has no effect before the page has loaded. */
function send(page: Page, action: string, params: object = {}) {
  const command = JSON.stringify({ action, params });
  page.current?.runScript(`if (typeof controlVideoPlayer === 'function') controlVideoPlayer(${command})`);
}

function play(page: Page, lotteryType: LotteryTypeCode) {
  send(page, 'resize', SIZE);
  send(page, 'play', { videoName: lotteryType === 'a6' ? '2032' : 'hk', startTime: 10 });
}
