/*
 * Gives the owner two links to other pages and three switches for the room. The links open their
 * page and close the sheet, while the switches leave it open and send their change through the
 * room. RoomSwitches is an observer of its own and keeps no copy of the settings, so what it shows
 * comes from the room's record and its pending requests.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { Switch } from '@/ui/forms/Switch';
import { ChevronIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { useRoomPages } from '../room/useRoomPages';
import { type SheetProps, useVoice } from '../room/voiceContext';
import type { RoomSwitch } from '../room/VoiceRoom';

/** What the owner can change about the room. */
export const VChatRoomMoreControl = observer(function VChatRoomMoreControl({ visible, onClose }: SheetProps) {
  const { showSettings, sendBackground } = useRoomPages();
  // A plain function rather than a component: it uses no hooks and just builds a row. Only the
  // chevron reacts to a tap, so it carries the label for screen readers.
  const entry = (label: string, open: () => void) => (
    <View style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <Touchable
        role="button"
        aria-label={label}
        onPress={() => {
          open();
          onClose();
        }}
      >
        <ChevronIcon size={calculateResponsiveWidth(60)} />
      </Touchable>
    </View>
  );
  return (
    <Sheet visible={visible} onClose={onClose} title="更多">
      <View style={styles.body}>
        <Text style={styles.heading}>信息设置</Text>
        {entry('语音房资料', showSettings)}
        {entry('上传背景图片', sendBackground)}
        <Text style={[styles.heading, styles.second]}>功能设置</Text>
        <RoomSwitches />
      </View>
    </Sheet>
  );
});

/** The switches show the state of the room: a change shows once the room's record contains it. */
const RoomSwitches = observer(function RoomSwitches() {
  const { room } = useVoice();
  const { roomInfo } = room;
  // There is nothing to set back after a failure, since the switch never left the recorded value;
  // a toast is enough.
  const change = async (key: RoomSwitch, isOn: boolean) => {
    if (!(await room.moreControlSwitchClick(key, isOn))) VelToast.toast('请求失败');
  };
  const row = (key: RoomSwitch, label: string, isOn: boolean) => {
    // Pending is kept by key: a switch is locked against a second tap while its own request runs,
    // and the others stay usable.
    const isPending = room.isSwitching(key);
    return (
      <View style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        {isPending && <Spinner color={colors.primary} />}
        <Switch aria-label={label} value={isOn} disabled={isPending} onValueChange={() => void change(key, !isOn)} />
      </View>
    );
  };
  // Two settings are numbers, on at exactly 1, and the mute is a boolean. With speakState 1 the
  // first switch is on, and a tap asks for change('speak', false). Without a record all three show
  // as off.
  return (
    <>
      {row('speak', '开启连麦', roomInfo?.speakState === 1)}
      {row('seat', '展示空麦位', roomInfo?.seatState === 1)}
      {row('message', '全员禁言', roomInfo?.globalMute === true)}
    </>
  );
});

/**
 * The label takes the free width, so the switch stays at the right edge when the spinner appears
 * beside it.
 */
const styles = scaled({
  body: { paddingHorizontal: 36, paddingTop: 10, paddingBottom: 40 },
  heading: { fontSize: 28, lineHeight: 40, fontWeight: '600', color: colors.textFaint },
  second: { marginTop: 40 },
  row: { height: 90, flexDirection: 'row', alignItems: 'center', gap: 20 },
  label: { flex: 1, fontSize: 34, lineHeight: 48, color: colors.text },
});
