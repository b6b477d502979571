import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { scaled } from '@/ui/sizing';

import { useVoice } from '../room/voiceContext';
import { SeatTile } from './SeatTile';

/** The seats at the head of the room. A single taken seat fills the whole width if no other seat is offered. */
export const Seats = observer(function Seats() {
  const { seats, roomInfo } = useVoice().room;
  const shown = roomInfo?.seatState === 1 ? seats : seats.filter(seat => !!seat);
  return (
    <View style={styles.grid}>
      {shown.map((seat, place) => (
        <View key={seat?.userId ?? place} style={shown.length === 1 ? styles.whole : styles.cell}>
          <SeatTile seat={seat} size={shown.length === 1 ? 'whole' : 'tile'} />
        </View>
      ))}
    </View>
  );
});

/** The seats over a picture, from the bottom up: all but the owner's, which is the first, and one of those that are free. */
export const SeatColumn = observer(function SeatColumn() {
  const { seats, roomInfo, ownSeat, isRoomOwner } = useVoice().room;
  // Leaves out the first seat only if it is the owner's: everybody else who can speak must be visible.
  const others = seats[0] && seats[0].userId !== roomInfo?.userId ? seats : seats.slice(1);
  // People with a seat need no other one. The owner uses it to invite people.
  const mayTake = isRoomOwner || !ownSeat;
  const offersSeat = mayTake && roomInfo?.seatState === 1 && others.some(seat => !seat);
  return (
    <View style={styles.column}>
      {others.map(seat => seat && <SeatTile key={seat.userId} seat={seat} size="small" />)}
      {offersSeat && <SeatTile size="small" />}
    </View>
  );
});

const styles = scaled({
  grid: { width: 750, height: 470, flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  cell: { width: 375, height: 235, alignItems: 'center', justifyContent: 'center' },
  whole: { width: 750, height: 440, alignItems: 'center' },
  column: { flexDirection: 'column-reverse', gap: 10 },
});
