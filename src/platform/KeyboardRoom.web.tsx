/*
 * Renders an empty view as high as what the visual viewport hides at the page's bottom, measured
 * anew when that viewport resizes or scrolls.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** A browser's keyboard lies over the page: this is as high as what it covers. */
export function KeyboardRoom() {
  const { bottom } = useSafeAreaInsets();
  const [covered, setCovered] = useState(0);

  useEffect(() => {
    const seen = window.visualViewport;
    if (!seen) return;
    const measure = () => {
      const isZoomed = seen.scale > 1;
      // Of 800 with 500 seen from the top, 300 are covered; zooming in shrinks what is seen too,
      // so then nothing counts.
      setCovered(isZoomed ? 0 : document.documentElement.clientHeight - seen.offsetTop - seen.height);
    };
    measure();
    seen.addEventListener('resize', measure);
    seen.addEventListener('scroll', measure);
    return () => {
      seen.removeEventListener('resize', measure);
      seen.removeEventListener('scroll', measure);
    };
  }, []);

  return <View style={{ height: Math.max(bottom, covered) }} />;
}
