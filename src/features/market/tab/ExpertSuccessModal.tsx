/*
 * Congratulates a user who has become an expert. It keeps no state: the parent sets `visible`, and
 * both the button and the cross in the corner call `onConfirm`, in which the parent has to hide
 * the dialog again.
 */
import champion from '@assets/taoliao/taoliao_champion.png';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { Dialog } from '@/ui/dialogs/Dialog';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * There is no separate callback for closing, so the parent can't tell the cross from the button.
 */
type Props = { visible: boolean; onConfirm: () => void };

/** Welcomes a new expert. */
export const ExpertSuccessModal = ({ visible, onConfirm }: Props) => (
  <Dialog visible={visible} style={styles.card} label="恭喜你成为专家">
    <Image source={champion} style={styles.picture} contentFit="contain" />
    <Text style={styles.title}>恭喜你成为专家</Text>
    <Text style={styles.text}>成为专家后，可以发布心水灵感，赚取卖料收益和用户打赏收益！</Text>
    <Button title="确认" style={styles.button} onPress={onConfirm} />
    <View style={styles.corner}>
      <Touchable style={styles.close} role="button" aria-label="关闭" onPress={onConfirm}>
        <CloseIcon size={calculateResponsiveWidth(44)} />
      </Touchable>
    </View>
  </Dialog>
);

/**
 * `corner` is positioned absolutely, so the cross doesn't push the centred content down. `close`
 * gives it a touch area of 80 around an icon of 44, whose size is a prop and so is scaled on its
 * own.
 */
const styles = scaled({
  card: { width: 660, padding: 48, alignItems: 'center' },
  picture: { width: 200, height: 200 },
  title: { marginTop: 24, fontSize: 38, lineHeight: 52, fontWeight: '700', color: colors.text },
  text: { marginTop: 20, marginBottom: 40, fontSize: 28, lineHeight: 42, textAlign: 'center', color: colors.textSoft },
  button: { alignSelf: 'stretch' },
  corner: { position: 'absolute', top: 0, right: 0 },
  close: { width: 80, height: 80, alignItems: 'center', justifyContent: 'center' },
});
