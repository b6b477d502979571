/*
 * Renders the sheets of the room side by side and lets the name of the last opened one decide
 * which is visible. The table is typed by the names in `RoomSheet`, so a new name without a
 * component doesn't compile.
 */
import type { ComponentType } from 'react';

import { VChatRoomApplySpeakConfirmView } from '../sheets/VChatRoomApplySpeakConfirmView';
import { VChatRoomGraphicSolutionView } from '../sheets/VChatRoomGraphicSolutionView';
import { VChatRoomInfoView } from '../sheets/VChatRoomInfoView';
import { VChatRoomInteractiveView } from '../sheets/VChatRoomInteractiveView';
import { VChatRoomLotteryHistoryView } from '../sheets/VChatRoomLotteryHistoryView';
import { VChatRoomMoreControl } from '../sheets/VChatRoomMoreControl';
import { VChatRoomUpUsersMicControl } from '../sheets/VChatRoomUpUsersMicControl';
import type { RoomSheet, SheetProps } from './voiceContext';

/** The sheets of the room by their names. Each reads the room itself with `useVoice`. */
const sheets: Record<RoomSheet['name'], ComponentType<SheetProps>> = {
  interactive: VChatRoomInteractiveView,
  more: VChatRoomMoreControl,
  history: VChatRoomLotteryHistoryView,
  solutions: VChatRoomGraphicSolutionView,
  info: VChatRoomInfoView,
  seat: VChatRoomApplySpeakConfirmView,
  microphone: VChatRoomUpUsersMicControl,
};

type Props = {
  /** The sheet that was opened last. */
  sheet?: RoomSheet;
  /**
   * Separate from `sheet`, which can stay set after this turns false, so that a closing sheet
   * still has its `userId`.
   */
  isOpen: boolean;
  onClose: () => void;
};

/**
 * A closed sheet stays mounted with `visible` false. The user id goes to hidden sheets too, so
 * having one doesn't mean being open.
 */
export const RoomSheets = ({ sheet, isOpen, onClose }: Props) =>
  Object.entries(sheets).map(([name, Sheet]) => (
    <Sheet
      key={name}
      visible={isOpen && sheet?.name === name}
      onClose={onClose}
      userId={sheet && 'userId' in sheet ? sheet.userId : undefined}
    />
  ));
