/*
 * Shows a sheet with a wide button for each kind of room and reports the label of the pressed one.
 * A label from KINDS is at once the text, the React key, the accessible name and the value for the
 * parent, which also names the busy button by it. The sheet keeps no state: whether it shows and
 * what is busy come from the parent.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CommentIcon, MicrophoneIcon } from '@/ui/icons/icons';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

/**
 * The const assertion keeps the labels as literal types. CreateRoom compares with these very
 * texts, so a label changed here must be changed there too, and the type check points to the
 * places.
 */
const KINDS = [
  { label: '聊天室', Icon: CommentIcon, ground: ['#4CD471', '#2FB953'] },
  { label: '语音房', Icon: MicrophoneIcon, ground: ['#FFB057', '#FF8F28'] },
] as const;

/**
 * Derived from KINDS, so a further entry there widens the type by itself.
 */
export type CreateLabel = (typeof KINDS)[number]['label'];

type Props = {
  visible: boolean;
  onClose: () => void;
  /**
   * Gets the label, not a room type; the parent does the mapping.
   */
  clickTypeBtn: (label: CreateLabel) => void;
  /** The choice that is being looked into. */
  busy?: CreateLabel;
};

/** Asks which kind of room it is to be. */
export const CreateLiveTypeSheet = ({ visible, onClose, clickTypeBtn, busy }: Props) => (
  <Sheet visible={visible} onClose={onClose} title="创建直播">
    <View style={styles.buttons}>
      {KINDS.map(({ label, Icon, ground }) => (
        <Touchable
          key={label}
          exact
          role="button"
          aria-label={label}
          busy={busy === label}
          onPress={() => clickTypeBtn(label)}
        >
          <LinearGradient colors={ground} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.button}>
            {busy === label ? (
              <Spinner color={colors.white} style={styles.icon} />
            ) : (
              <Icon size={styles.icon.width} color={colors.white} />
            )}
            <Text style={styles.label}>{label}</Text>
          </LinearGradient>
        </Touchable>
      ))}
    </View>
  </Sheet>
);

/**
 * The spinner and the icon both take their size from icon, so the label stays in place when one
 * replaces the other.
 */
const styles = scaled({
  buttons: { minHeight: 350, paddingVertical: 40, alignItems: 'center', gap: 30 },
  button: {
    width: 600,
    height: 100,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    borderRadius: 50,
  },
  icon: { width: 48, height: 48 },
  label: { fontSize: 34, lineHeight: 46, fontWeight: '700', color: colors.white },
});
