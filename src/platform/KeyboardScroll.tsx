import { type ScrollViewProps, View } from 'react-native';
import { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Points between the keyboard and the field in use, so that what belongs to the field shows too. */
const CLEARANCE = 96;

/**
 * A form that scrolls, so that neither the keyboard nor the system's bar hides the field in use or the button at its
 * end. Its buttons act at the first tap.
 */
export const KeyboardScroll = ({ children, ...props }: ScrollViewProps) => (
  <KeyboardProvider>
    <KeyboardAwareScrollView
      bottomOffset={CLEARANCE}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
    >
      {children}
      <View style={{ height: useSafeAreaInsets().bottom }} />
    </KeyboardAwareScrollView>
  </KeyboardProvider>
);
