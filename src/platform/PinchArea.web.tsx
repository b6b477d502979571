import { StyleSheet, View, type ViewProps } from 'react-native';

/** Of all that fingers do here the browser may only scroll the pages. */
export const PinchArea = ({ style, ...props }: ViewProps) => <View {...props} style={[style, styles.area]} />;

const styles = StyleSheet.create({ area: { touchAction: 'pan-x' } as object });
