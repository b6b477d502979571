import { type PropsWithChildren, useState } from 'react';
import { Animated, type GestureResponderEvent, PanResponder, StyleSheet } from 'react-native';

import { useNativeDriver } from '@/platform/animation';
import { PinchArea } from '@/platform/PinchArea';

import { Touchable } from '../buttons/Touchable';

type Props = PropsWithChildren<{
  /** Whether the content is larger than it was, so that one finger moves it about. */
  onZoom: (zoomed: boolean) => void;
}>;

const LARGEST = 4;
const DOUBLE_TAP = { scale: 2.5, within: 300 };

/** Content that fills its place, and that two fingers or a double tap make larger. */
export function Zoomable({ onZoom, children }: Props) {
  const [zoom] = useState(() => new Zoom());
  const [gestures] = useState(() => zoom.gestures(onZoom));
  const { scale, x, y } = zoom;
  return (
    <PinchArea style={styles.whole}>
      <Animated.View
        {...gestures.panHandlers}
        style={[styles.whole, { transform: [{ translateX: x }, { translateY: y }, { scale }] }]}
        testID="zoomable"
      >
        <Touchable still exact style={styles.whole} onPress={() => zoom.tap(onZoom)}>
          {children}
        </Touchable>
      </Animated.View>
    </PinchArea>
  );
}

/** How far the content is enlarged and moved. */
class Zoom {
  readonly scale = new Animated.Value(1);
  readonly x = new Animated.Value(0);
  readonly y = new Animated.Value(0);
  private now = { scale: 1, x: 0, y: 0 };
  /** Where the fingers were when their number last changed. */
  private start = { fingers: 0, distance: 1, centreX: 0, centreY: 0, ...this.now };
  private lastTap = 0;

  /** While the content isn't enlarged, one finger scrolls what is around it. */
  gestures(onZoom: (zoomed: boolean) => void) {
    const isPinch = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length > 1;
    const end = () => {
      this.start.fingers = 0;
      if (this.now.scale < 1.05) this.settle({ scale: 1, x: 0, y: 0 });
      onZoom(this.now.scale > 1);
    };
    return PanResponder.create({
      // Claims the gesture as soon as the second finger is down. Otherwise the layer around this one takes that finger
      // on a phone.
      onStartShouldSetPanResponderCapture: isPinch,
      onMoveShouldSetPanResponderCapture: event => isPinch(event) || this.now.scale > 1,
      onPanResponderTerminationRequest: () => false,
      onPanResponderMove: event => this.follow(event),
      onPanResponderRelease: end,
      onPanResponderTerminate: end,
    });
  }

  tap(onZoom: (zoomed: boolean) => void) {
    const isSecond = Date.now() - this.lastTap < DOUBLE_TAP.within;
    this.lastTap = isSecond ? 0 : Date.now();
    if (!isSecond) return;
    this.settle({ scale: this.now.scale > 1 ? 1 : DOUBLE_TAP.scale, x: 0, y: 0 });
    onZoom(this.now.scale > 1);
  }

  private follow({ nativeEvent }: GestureResponderEvent) {
    const [first, second = first] = nativeEvent.touches;
    if (!first || !second) return;
    const fingers = nativeEvent.touches.length;
    const distance = Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY) || 1;
    const centreX = (first.pageX + second.pageX) / 2;
    const centreY = (first.pageY + second.pageY) / 2;
    if (fingers !== this.start.fingers) this.start = { fingers, distance, centreX, centreY, ...this.now };

    const { start } = this;
    const scale = Math.min(LARGEST, Math.max(1, (start.scale * distance) / start.distance));
    this.move({ scale, x: start.x + centreX - start.centreX, y: start.y + centreY - start.centreY });
  }

  private move(target: typeof this.now) {
    this.now = target;
    this.scale.setValue(target.scale);
    this.x.setValue(target.x);
    this.y.setValue(target.y);
  }

  private settle(target: typeof this.now) {
    this.now = target;
    const parts = ['scale', 'x', 'y'] as const;
    Animated.parallel(
      parts.map(part => Animated.timing(this[part], { toValue: target[part], duration: 200, useNativeDriver })),
    ).start();
  }
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
