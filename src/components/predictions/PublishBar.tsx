import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { BottomBar } from '@/ui/screens/BottomBar';
import { scaled } from '@/ui/sizing';

type Props = {
  title: string;
  /** Whether there is something to reset, and whether enough is filled in to publish. */
  isChanged: boolean;
  isComplete: boolean;
  sending: boolean;
  onReset: () => void;
  onPublish: () => void;
};

/** The buttons that publish a prediction or reset its form. */
export const PublishBar = ({ title, isChanged, isComplete, sending, onReset, onPublish }: Props) => (
  <BottomBar style={styles.bar}>
    <Button
      look="quiet"
      title="重置"
      style={styles.button}
      titleStyle={isChanged ? styles.dark : styles.resting}
      onPress={onReset}
    />
    <Button
      title={title}
      style={styles.button}
      titleStyle={!isComplete && styles.resting}
      isReady={isComplete}
      restingColor={colors.field}
      busy={sending}
      onPress={onPublish}
    />
  </BottomBar>
);

const styles = scaled({
  bar: { flexDirection: 'row', gap: 20, paddingVertical: 16, paddingHorizontal: 20 },
  button: { flex: 1 },
  dark: { color: colors.text },
  resting: { color: '#AEAEB1' },
});
