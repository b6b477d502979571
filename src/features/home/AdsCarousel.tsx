/*
 * Shows the adverts of the chosen lottery in a looping pager and opens the link of one that is
 * tapped. If the store has none for the lottery yet, an effect repeats the request; the answer
 * goes into the store, and the component redraws because it observes it.
 */
import { NavigationContext } from '@react-navigation/native';
import { Image } from 'expo-image';
import { observer } from 'mobx-react-lite';
import { useContext, useEffect } from 'react';
import { Linking, View } from 'react-native';

import { CommonString } from '@/lib/constants';
import type { AdRecord } from '@/lib/records';
import { systemAlert } from '@/platform/systemAlert';
import { keepTrying } from '@/services/keepTrying';
import { getFullImageUrl } from '@/services/pictureUrls';
import { AnnStore, LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { useScrolledBeyond, useScrollWindow } from '@/ui/lists/WindowedScroll';
import { LoopingPager } from '@/ui/pictures/LoopingPager';
import { openLink } from '@/ui/sharing/openLink';
import { calculateResponsiveWidth, scaled, SCREEN_WIDTH } from '@/ui/sizing';

/**
 * The same 280 as the height in `styles.page`; the two must change together, or the pager and its
 * pages differ in height.
 */
const HEIGHT = calculateResponsiveWidth(280);

/**
 * The chosen lottery's adverts. Until they have loaded, the old ones stay. The space disappears only if there are none,
 * since late adverts would push the page down.
 */
export const AdsCarousel = observer(function AdsCarousel() {
  const code = LotteryStore.choseGameType?.gameTypeCode ?? 'a6';
  const adverts = AnnStore.filteredAdsByGameType;
  // Once the page is scrolled further than the carousel's height, the pager gets no interval
  // instead of 3000 milliseconds, and so does not turn unseen.
  const isGone = useScrolledBeyond(HEIGHT, useScrollWindow());
  const isKnown = AnnStore.hasAdvertsOf(code);
  // Loads again at once when the site becomes known after this screen has opened.
  const isSiteKnown = !!LotteryStore.lotteryCreateData;
  const screen = useContext(NavigationContext);
  // What keepTrying returns serves as the effect's cleanup when the lottery changes or the screen
  // goes away. isSiteKnown is not read inside; it is listed only so that its change starts the
  // effect anew.
  useEffect(() => {
    if (isKnown) return;
    return keepTrying(
      async () => {
        // The request's own result is not used: whether the attempt succeeded is read from the
        // store afterwards.
        await AnnStore.requestAdListApiListByGameType(code);
        return AnnStore.hasAdvertsOf(code);
      },
      { screen },
    );
  }, [code, isKnown, isSiteKnown, screen]);

  // With no adverts, a grey box of full height holds the place until it is known that there are
  // none.
  if (!adverts.length) return isKnown ? null : <View style={styles.page} />;
  return (
    <LoopingPager
      items={adverts}
      width={SCREEN_WIDTH}
      height={HEIGHT}
      turnEvery={isGone ? undefined : 3000}
      renderItem={advert => (
        <Touchable exact style={styles.page} onPress={() => void openAdvert(advert)} role="link" aria-label="广告">
          {!!advert.logo?.trim() && (
            <Image
              source={getFullImageUrl(advert.logo) || advert.logo}
              style={styles.page}
              contentFit="cover"
              priority="high"
            />
          )}
        </Touchable>
      )}
    />
  );
});

async function openAdvert({ url }: AdRecord) {
  // An advert with a missing or blank url, such as '  ', can be tapped without effect.
  if (!url?.trim()) return;
  try {
    // A link the device cannot handle gets a different message from one that fails on opening.
    // Either call may also reject, and the catch turns that into the second message.
    if (!(await Linking.canOpenURL(url))) systemAlert(CommonString.AlertTitle, CommonString.CannotOpenLink);
    else if (!(await openLink(url))) systemAlert(CommonString.AlertError, CommonString.LinkOpenError);
  } catch {
    systemAlert(CommonString.AlertError, CommonString.LinkOpenError);
  }
}

const styles = scaled({ page: { width: '100%', height: 280, backgroundColor: '#F0F0F0' } });
