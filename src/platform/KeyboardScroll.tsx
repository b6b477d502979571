import { createContext, type RefObject, useCallback, useContext, useEffect, useRef } from 'react';
import { type ScrollViewProps, type TextInput, View } from 'react-native';
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
  KeyboardController,
  KeyboardEvents,
  KeyboardToolbar,
} from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardFollower } from './KeyboardFollower';

export type KeyboardScrollProps = ScrollViewProps & {
  /** A `BottomBar` follows: it makes the room for the keyboard, and Android keeps the field in use in what is left. */
  hasBar?: boolean;
  /** Names the button of a bar over the phone's keyboard that closes it; without a name there is none. */
  doneText?: string;
};

/** Points over a field that is brought into view. */
const MARGIN = 16;
/** Points between the keyboard and the line in use, so that what belongs to the field shows too. */
const CLEARANCE = 96;

type Show = (field: View | TextInput, margin: number) => void;

const ShowField = createContext<Show>(() => {});

/** Scrolls the form around a field until the field can be seen. */
export function useBringIntoView() {
  const show = useContext(ShowField);
  return useCallback(
    async (field: View) => {
      // While it hides, the keyboard moves the form too.
      await KeyboardController.dismiss();
      show(field, MARGIN);
    },
    [show],
  );
}

/**
 * Moves a high field to the top of its form while the keyboard is up for it, so that what stands below it shows too. It
 * takes what comes back as its `onFocus`.
 */
export function useRaised(ref: RefObject<TextInput | null>) {
  const show = useContext(ShowField);
  const raise = useCallback(() => {
    const field = ref.current;
    if (field?.isFocused() && KeyboardController.isVisible()) show(field, 0);
  }, [ref, show]);
  // The keyboard follows the focus, unless it was up for another field.
  useEffect(() => {
    const opened = KeyboardEvents.addListener('keyboardDidShow', raise);
    return () => opened.remove();
  }, [raise]);
  return raise;
}

/**
 * A form that scrolls, so that neither the keyboard nor the system's bar hides the field in use or the button at its
 * end. Its buttons act at the first tap.
 */
export function KeyboardScroll({ children, hasBar = false, doneText, ...props }: KeyboardScrollProps) {
  const { bottom } = useSafeAreaInsets();
  const scroll = useRef<KeyboardAwareScrollViewRef>(null);
  const content = useRef<View>(null!);

  const show = useCallback<Show>((field, margin) => {
    field.measureLayout(content.current, (_, top) => scroll.current?.scrollTo({ y: Math.max(top - margin, 0) }));
  }, []);

  return (
    <KeyboardFollower>
      <KeyboardAwareScrollView
        ref={scroll}
        innerViewRef={content}
        enabled={!hasBar}
        bottomOffset={CLEARANCE}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...props}
      >
        <ShowField value={show}>{children}</ShowField>
        {!hasBar && <View style={{ height: bottom }} />}
      </KeyboardAwareScrollView>
      {!!doneText && <KeyboardToolbar doneText={doneText} showArrows={false} />}
    </KeyboardFollower>
  );
}
