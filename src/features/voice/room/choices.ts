/*
 * Builds the settings record from the room's current data, carries over two values from the record
 * on the device if it is about the same room and series, then stores the result and returns it.
 */
import type { RoomChoices, RoomInfo } from '@/lib/records';
import { load, save } from '@/services/storage';

const KEY = 'saveVChatRommInfo';

/** What the owner has chosen for the room, as its settings show it; the device keeps it too. */
export async function keepChoices(room: RoomInfo, given?: RoomChoices, known?: RoomChoices) {
  // Only the presence of known matters, not its content: it makes the series name and the
  // newspaper come from the room's issue instead of from given.
  const { roomId, gameType, gameSerialNo, issueId, issueDetail: issue } = room;
  const choices: RoomChoices = {
    roomId,
    gameType,
    gameSerialNo,
    gameSerialNo_gameType: gameType,
    gameSerialNo_name: (known ? issue?.seriesName || issue?.serialName : given?.gameSerialNo_name) ?? '',
    issueId,
    issueId_gameType: issue?.gameType,
    issueId_gameSerialNo: issue?.seriesCode,
    issueId_name: issue?.newspaperName,
    choseNewspaperData: (known && issue) ?? given?.choseNewspaperData ?? null,
  };
  // Must happen before the save below, which overwrites the old record.
  const kept = read(await load(KEY));
  if (kept?.roomId === roomId && kept.gameSerialNo === gameSerialNo) {
    choices.gameSerialNo_gameType = kept.gameSerialNo_gameType;
    choices.gameSerialNo_name = kept.gameSerialNo_name;
  }
  await save(KEY, JSON.stringify(choices));
  return choices;
}

function read(kept: string | null): RoomChoices | undefined {
  try {
    return (kept && JSON.parse(kept)) || undefined;
  } catch {
    return undefined;
  }
}
