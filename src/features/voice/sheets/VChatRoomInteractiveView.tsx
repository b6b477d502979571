/*
 * Offers four things to do in the room as a row of icons. The sheet itself only knows labels and
 * icons; what a tap does is looked up by label in the object from useInteractions. Whether the
 * user has a seat decides the third entry.
 */
import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/dialogs/Sheet';
import { CalendarIcon, DrawIcon, InfoIcon, NewspaperIcon, WritingIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { useInteractions } from '../room/useInteractions';
import { type SheetProps, useVoice } from '../room/voiceContext';
import { useAtOpening } from './useAtOpening';

/**
 * The label is the text shown, the React key and the key of the action in one. Renaming it here
 * alone would leave the entry without its action, and two equal labels would clash.
 */
type Entry = [label: string, Icon: ComponentType<{ size: number; color?: string }>];

/**
 * What people in a voice room can do together. Those with a seat explain newspapers; the others read about the room.
 */
export const VChatRoomInteractiveView = observer(function VChatRoomInteractiveView({ visible, onClose }: SheetProps) {
  const { room } = useVoice();
  const interactions = useInteractions();
  // Picks between the third entries, so the row has four either way.
  const seated = useAtOpening(visible, !!room.ownSeat);
  const entries: Entry[] = [
    ['看图解', NewspaperIcon],
    ['历史开奖', CalendarIcon],
    seated ? ['讲图纸', WritingIcon] : ['语音房资料', InfoIcon],
    ['观看开奖', DrawIcon],
  ];
  return (
    <Sheet visible={visible} onClose={onClose} title="互动">
      <View style={styles.row}>
        {entries.map(([label, Icon]) => (
          <Touchable
            key={label}
            exact
            style={styles.entry}
            role="button"
            onPress={() => {
              // Closing comes first, so that this onClose can't follow, and undo, what the action
              // opens.
              onClose();
              // A label without an action merely closes the sheet.
              interactions[label]?.();
            }}
          >
            <Icon size={calculateResponsiveWidth(64)} color={colors.primary} />
            <Text style={styles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>
    </Sheet>
  );
});

const styles = scaled({
  row: { paddingTop: 20, paddingBottom: 50, flexDirection: 'row' },
  entry: { flex: 1, paddingVertical: 20, alignItems: 'center', gap: 10 },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.textSoft },
});
