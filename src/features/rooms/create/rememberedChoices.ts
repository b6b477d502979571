import { issueFields, issueName, type RoomPaper, seriesNameOf } from '@/components/rooms/roomPaper';

/** What the owner of a new voice room has chosen for it, as the room keeps it. */
export function rememberedChoices(roomId: string, gameType: number, paper: RoomPaper) {
  const { seriesCode, gameType: paperGameType } = paper;
  const name = issueName(paper);
  return {
    roomId,
    gameType,
    gameSerialNo: seriesCode,
    gameSerialNo_gameType: paperGameType,
    gameSerialNo_name: seriesNameOf(paper),
    choseNewspaperData: paper,
    ...(name && {
      issueId: issueFields(paper).issueId,
      issueId_gameType: paperGameType,
      issueId_gameSerialNo: seriesCode,
      issueId_name: name,
    }),
  };
}
