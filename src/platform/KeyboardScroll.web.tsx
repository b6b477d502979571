import { ScrollView, type ScrollViewProps } from 'react-native';

/** A browser brings the field in use into view by itself. */
export const KeyboardScroll = (props: ScrollViewProps) => (
  <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} {...props} />
);
