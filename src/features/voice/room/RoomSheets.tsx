import type { ComponentType } from 'react';

import type { RoomSheet } from './voiceContext';

export type SheetProps = {
  visible: boolean;
  onClose: () => void;
  /** Whom it is about. */
  userId?: string;
};

/** The sheets of the room by their names. Each reads the room itself with `useVoice`. */
const sheets: Partial<Record<RoomSheet['name'], ComponentType<SheetProps>>> = {};

type Props = {
  /** The one that was opened last. */
  sheet?: RoomSheet;
  isOpen: boolean;
  onClose: () => void;
};

export const RoomSheets = ({ sheet, isOpen, onClose }: Props) =>
  Object.entries(sheets).map(([name, Sheet]) => (
    <Sheet
      key={name}
      visible={isOpen && sheet?.name === name}
      onClose={onClose}
      userId={sheet && 'userId' in sheet ? sheet.userId : undefined}
    />
  ));
