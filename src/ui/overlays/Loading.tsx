import { StyleSheet, View } from 'react-native';

import { colors } from '@/lib/colors';

import { SCREEN_WIDTH } from '../sizing';
import { Spinner } from '../Spinner';
import { Text } from '../Text';
import { TopView } from './TopView';

/** The layer that blocks the app while something is sent. All screens share one: hiding it hides it for all of them. */
export const Loading = {
  show(text = '加载中...') {
    TopView.addLoading(
      <View style={styles.box} role="progressbar" aria-label={text}>
        <Spinner size="large" color={colors.white} style={styles.spinner} />
        <Text style={styles.text}>{text}</Text>
      </View>,
    );
  },

  hide: () => TopView.removeLoading(),

  /** Shows the layer as long as something lasts, whatever comes of it. */
  async during<T>(text: string | undefined, action: () => Promise<T>) {
    Loading.show(text);
    try {
      return await action();
    } finally {
      Loading.hide();
    }
  },
};

const styles = StyleSheet.create({
  box: { padding: 10, margin: SCREEN_WIDTH / 10, borderRadius: 5, backgroundColor: 'rgba(0,0,0,0.8)' },
  spinner: { marginTop: 10 },
  text: { margin: 10, marginBottom: 5, color: colors.white, fontSize: 16, lineHeight: 20 },
});
