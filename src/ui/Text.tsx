import { Text as PlatformText, type TextProps } from 'react-native';

/** Texts keep their designed size, whatever font size the system is set to. */
export const Text = (props: TextProps) => <PlatformText allowFontScaling={false} {...props} />;
