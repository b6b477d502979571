/*
 * Lays out a joined voice room and holds the state of its overlays: the cleared screen, the sheet,
 * the user card, the draw panel and the kick and leave dialogs. Descendants reach this state
 * through VoiceContext, whose functions set it; the page then passes the result to the overlays as
 * props. Room data comes from the room object, and observer redraws the page when the values it
 * reads change. A background picture switches the layout: the seat grid gives way to an empty
 * space and the seats move into a column over the picture.
 */
import { StatusBar } from 'expo-status-bar';
import { observer } from 'mobx-react-lite';
import { useMemo, useState } from 'react';
import { View } from 'react-native';

import { AwayLine } from '@/components/rooms/AwayLine';
import { ChatRoomUserInfoPopup } from '@/components/rooms/ChatRoomUserInfoPopup';
import { LatestDrawPanel } from '@/components/rooms/LatestDrawPanel';
import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { ColorConfig } from '@/ui/ColorConfig';
import { useThrottle } from '@/ui/hooks/useThrottle';
import { EyeIcon } from '@/ui/icons/icons';
import { BottomBar } from '@/ui/screens/BottomBar';
import { calculateResponsiveWidth, scaled, useStatusBarHeight } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { VoiceFeed } from '../feed/VoiceFeed';
import { FlameIcon } from '../icons';
import { SeatColumn, Seats } from '../seats/Seats';
import { RoomBackground, useRoomPictures } from './RoomBackground';
import { RoomSheets } from './RoomSheets';
import { useRoomPages } from './useRoomPages';
import { VChatRoomInputBar } from './VChatRoomInputBar';
import { type RoomSheet, useVoice, type Voice, VoiceContext } from './voiceContext';
import { VoiceHeader } from './VoiceHeader';
import type { VoiceRoom } from './VoiceRoom';
import { KickDialog, VoiceLeaveDialog } from './VoiceRoomDialogs';

/** A voice room that the visitor is in. */
export const VoiceRoomPage = observer(function VoiceRoomPage({ room }: { room: VoiceRoom }) {
  // Used twice: as padding that keeps the content below the status bar, and in the offset of the
  // draw panel. There it is added to 90 design units, the height of the header style, so both
  // distances must change together.
  const statusBar = useStatusBarHeight();
  // False means the cleared screen: header and feed are not rendered, and the exit bar replaces
  // the input bar. Seats, picture space and the owner's heat button remain.
  const [isScreenShown, setScreenShown] = useState(true);
  const [isLeaving, setLeaving] = useState(false);
  const [showsDraw, setShowsDraw] = useState(false);
  // This id and the kicked one below also serve as visibility: undefined means that nothing is
  // shown, so closing is done by clearing them.
  const [shownUser, setShownUser] = useState<string>();
  const [kicked, setKicked] = useState<string>();
  const [sheet, setSheet] = useState<RoomSheet>();
  // Kept apart from the sheet itself, so closing only lowers this flag and RoomSheets still
  // receives the sheet that was last open.
  const [isSheetOpen, setSheetOpen] = useState(false);

  // The state setters never change identity, so room is the only dependency. The value therefore
  // stays the same while overlays open and close, and context consumers are not redrawn for that.
  const voice = useMemo<Voice>(
    () => ({
      room,
      open(wanted) {
        setSheet(wanted);
        setSheetOpen(true);
      },
      showUser: setShownUser,
      askToKick: setKicked,
      // The update must be a function: this closure is made once per room, and a showsDraw read
      // directly would stay at the value it had then.
      toggleDraw: () => setShowsDraw(isShown => !isShown),
    }),
    [room],
  );
  // One throttled handler serves both the input bar and the exit button, as each toggle swaps one
  // for the other.
  const eyeClick = useThrottle(() => setScreenShown(!isScreenShown), 2000);
  // Needs a loaded room: without roomInfo this destructuring throws, so the page must not be
  // rendered earlier.
  const { backgroundImg, customizedImg } = room.roomInfo!;
  // hasPicture is taken out because it steers the layout here; the remaining values go to
  // RoomBackground unchanged.
  const { hasPicture, ...pictures } = useRoomPictures(backgroundImg, customizedImg);

  return (
    <VoiceContext value={voice}>
      <StatusBar style="light" />
      <View style={[styles.page, { paddingTop: statusBar }]}>
        <View style={styles.content}>
          <RoomBackground {...pictures} />
          <View style={styles.header}>{isScreenShown && <VoiceHeader onLeave={() => setLeaving(true)} />}</View>
          {hasPicture ? <View style={styles.picture} /> : <Seats />}
          {isScreenShown && <VoiceFeed overPicture={hasPicture} />}
          {hasPicture && <SeatsOverPicture />}
          {room.isRoomOwner && <HeatButton />}
          <AwayLine visit={room} top={106} />
        </View>
        {isScreenShown ? (
          <VChatRoomInputBar eyeClick={eyeClick} />
        ) : (
          <BottomBar color={ground} style={styles.exitBar}>
            <Button
              title="退出清屏"
              icon={<EyeIcon size={calculateResponsiveWidth(44)} color={colors.white} />}
              style={styles.exit}
              titleStyle={styles.exitTitle}
              onPress={eyeClick}
            />
          </BottomBar>
        )}
        <LatestDrawPanel visible={showsDraw} topOffset={statusBar + calculateResponsiveWidth(90)} />
      </View>
      <RoomSheets sheet={sheet} isOpen={isSheetOpen} onClose={() => setSheetOpen(false)} />
      <UserCard userId={shownUser} onClose={() => setShownUser(undefined)} />
      <KickDialog
        userId={kicked}
        roomId={room.roomId}
        onClose={() => setKicked(undefined)}
        onKicked={() => {
          // Clearing the id closes the dialog. The sheet is closed as well, since a seat or
          // microphone sheet could still be about the person who was sent away.
          setKicked(undefined);
          setSheetOpen(false);
        }}
      />
      <VoiceLeaveDialog visible={isLeaving} room={room} onClose={() => setLeaving(false)} />
    </VoiceContext>
  );
});

/**
 * A component of its own because useRoomPages reads VoiceContext. VoiceRoomPage renders the
 * provider itself, so the same hook called there would not find this room.
 */
function UserCard(card: { userId?: string; onClose: () => void }) {
  const { showPerson } = useRoomPages();
  return <ChatRoomUserInfoPopup {...card} clickUserViewBtn={showPerson} />;
}

/** The seats over a newspaper. People with a seat can stop explaining it. */
const SeatsOverPicture = observer(function SeatsOverPicture() {
  const { room } = useVoice();
  return (
    <View style={styles.column}>
      <SeatColumn />
      {room.ownSeat && !!room.roomInfo?.issueId && (
        <Button
          title="关闭讲解"
          style={styles.stop}
          titleStyle={styles.stopTitle}
          onPress={() => void room.stopExplaining()}
        />
      )}
    </View>
  );
});

const HeatButton = () => {
  // No observer is needed: rendering reads nothing from the room, which is used only when the
  // button is pressed.
  const { room } = useVoice();
  return (
    <Touchable style={styles.heat} role="button" onPress={() => void room.addHeat()}>
      <FlameIcon size={calculateResponsiveWidth(30)} />
      <Text style={styles.heatText}>加热</Text>
    </Touchable>
  );
};

const ground = ColorConfig.findColor('vchatRoom_bg');

const styles = scaled({
  page: { flex: 1, backgroundColor: ground },
  content: { flex: 1 },
  header: { height: 90, paddingHorizontal: 20, flexDirection: 'row', alignItems: 'center', gap: 12 },
  picture: { height: 600 },
  column: { position: 'absolute', right: 20, bottom: 10, alignItems: 'center', gap: 10 },
  stop: { width: 120, height: 48, paddingHorizontal: 0 },
  stopTitle: { fontSize: 24, lineHeight: 34 },
  heat: {
    position: 'absolute',
    left: 10,
    top: 120,
    width: 98,
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: ColorConfig.findColor('vchatRoom_heat_bg'),
  },
  heatText: { fontSize: 24, lineHeight: 34, color: colors.white },
  exitBar: { height: 100, paddingHorizontal: 20, alignItems: 'flex-end', justifyContent: 'center' },
  exit: {
    width: 218,
    height: 80,
    paddingHorizontal: 0,
    borderRadius: 40,
    backgroundColor: ColorConfig.findColor('vchatRoom_ownerHead_bg'),
  },
  exitTitle: { fontSize: 28, lineHeight: 38 },
});
