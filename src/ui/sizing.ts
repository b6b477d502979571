import { type ImageStyle, StatusBar, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { windowHeight, windowWidth } from '@/platform/window';

/** All lengths of the app are drawn on a canvas this wide. */
export const DESIGN_WIDTH = 750;
export const SCREEN_WIDTH = windowWidth;
export const SCREEN_HEIGHT = windowHeight;

/** Design units in points. Heights use it too, so that squares stay square. */
export const calculateResponsiveWidth = (units: number) => (units / DESIGN_WIDTH) * SCREEN_WIDTH;

/** A length in points among the design units of `scaled`. */
export const pt = (points: number) => (points * DESIGN_WIDTH) / SCREEN_WIDTH;

/**
 * Design units, rounded to whole points, for the heights in a long list. A browser paints a row again when it moves by
 * a fraction of a point.
 */
export const wholePoints = (units: number) => pt(Math.round(calculateResponsiveWidth(units)));

const LENGTH =
  /^(width|height|min|max|top|left|right|bottom|start|end|inset|margin|padding|border.*(Width|Radius)|gap|rowGap|columnGap|fontSize|lineHeight|letterSpacing|flexBasis|shadowRadius|translate)/;

type NamedStyles = Record<string, ViewStyle | TextStyle | ImageStyle>;

/**
 * Styles written in design units, so that they read like the drawing that they come from. They are scaled once, when
 * the module loads.
 */
export function scaled<T extends NamedStyles>(styles: T & NamedStyles): T {
  return StyleSheet.create(inPoints(styles) as T);
}

function inPoints(value: unknown, name = ''): unknown {
  if (typeof value === 'number') return LENGTH.test(name) ? calculateResponsiveWidth(value) : value;
  if (Array.isArray(value)) return value.map(item => inPoints(item));
  if (value && typeof value === 'object') {
    return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, inPoints(item, key)]));
  }
  return value;
}

export const getStatusBarHeight = () => StatusBar.currentHeight ?? 0;

/**
 * The higher of the two values that the phone reports: a camera may reach below the bar, and a hidden bar has no inset.
 */
export const useStatusBarHeight = () => Math.max(getStatusBarHeight(), useSafeAreaInsets().top);

export const VelUseInsets = useSafeAreaInsets;
