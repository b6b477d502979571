/*
 * Holds the choices of one board: the type of play, a kind within it, the span and the filter.
 * `PlayTypeBoard` shows the controls and reports taps back, and `BoardList` loads the rows.
 * Whatever goes into the request must stand in `filters` too, because that is the key by which the
 * list learns that its rows are out of date.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import type { PlayTypeNode } from '@/lib/records';
import { LotteryStore, TaoLiaoStore } from '@/stores';

import { boardPages, SIZE } from './boardCalls';
import { BoardList } from './BoardList';
import { KingofLiuheCell } from './KingofLiuheCell';
import { PlayTypeBoard } from './PlayTypeBoard';
import { PlayTypeKinds } from './PlayTypeKinds';
import { useOpenExpert } from './useOpenExpert';
import { usePlayTypes } from './usePlayTypes';

/** Over how many issues the experts are compared. */
const SPANS = [
  { key: '3', title: '最近3期' },
  { key: '12', title: '最近12期' },
] as const;

/** Who was right most often, in one type of play. */
export default observer(function KingofLiuhe() {
  const playTypes = usePlayTypes();
  const { chosen: playType } = playTypes;
  const [span, setSpan] = useState<'3' | '12'>('3');
  const [isFiltered, setFiltered] = useState(false);
  const [kind, setKind] = useState<PlayTypeNode>();
  /** A type begins with all its kinds. */
  const choose = (next: PlayTypeNode) => {
    playTypes.choose(next);
    // Otherwise the kind of the former type would still win in `code` below.
    setKind(undefined);
  };
  const open = useOpenExpert();

  // A kind is narrower and goes first; without one, the code of the whole type is used.
  const code = (kind ?? playType)?.playTypeCode ?? '';
  const gameType = LotteryStore.choseGameType?.gameType;
  const filters = [gameType, code, span, isFiltered];
  const load = boardPages(page =>
    TaoLiaoStore.sixKingRequest(page, SIZE, gameType, code, span, isFiltered ? 'y' : 'n'),
  );
  // `BoardList` is mounted only with a chosen type, so no page is asked for before there is one.
  return (
    <PlayTypeBoard
      title="六合王"
      playTypes={{ ...playTypes, choose }}
      tabs={SPANS}
      tab={span}
      onTab={setSpan}
      isFiltered={isFiltered}
      onFilterChange={setFiltered}
      filters={filters}
    >
      {playType && (
        <BoardList
          load={load}
          filters={filters}
          ListHeaderComponent={<PlayTypeKinds playType={playType} kind={kind} onChoose={setKind} />}
          renderItem={({ item, index }) => <KingofLiuheCell item={item} index={index} onContentPress={open} />}
        />
      )}
    </PlayTypeBoard>
  );
});
