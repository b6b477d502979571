import { createContext, useCallback, useContext, useRef } from 'react';
import { type ScrollViewProps, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardToolbar,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardFollower } from './KeyboardFollower';

export type KeyboardScrollProps = ScrollViewProps & {
  /** Points between the keyboard and the field in use, so that what belongs to the field shows too. */
  clearance?: number;
  /** Names the button of a bar over the phone's keyboard that closes it; without a name there is none. */
  doneText?: string;
};

/** Points over a field that is brought into view. */
const MARGIN = 16;

const BringIntoView = createContext<(field: View) => void>(() => {});

/** Scrolls the form around a field until the field can be seen. */
export const useBringIntoView = () => useContext(BringIntoView);

/**
 * A form that scrolls, so that neither the keyboard nor the system's bar hides the field in use or the button at its
 * end. Its buttons act at the first tap.
 */
export function KeyboardScroll({ children, clearance = 96, doneText, ...props }: KeyboardScrollProps) {
  const { bottom } = useSafeAreaInsets();
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  const content = useRef<View>(null!);

  const bringIntoView = useCallback(async (field: View) => {
    // While it hides, the keyboard moves the form too.
    await KeyboardController.dismiss();
    field.measureLayout(content.current, (_, top) => scroll.current?.scrollTo({ y: Math.max(top - MARGIN, 0) }));
  }, []);

  return (
    <KeyboardFollower>
      <KeyboardAwareScrollView
        ref={scroll}
        innerViewRef={content}
        bottomOffset={clearance}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...props}
      >
        <BringIntoView value={bringIntoView}>{children}</BringIntoView>
        <View style={{ height: bottom }} />
      </KeyboardAwareScrollView>
      {!!doneText && <KeyboardToolbar doneText={doneText} showArrows={false} />}
    </KeyboardFollower>
  );
}
