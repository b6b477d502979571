import { ExpertRankRow, type RankProps } from './ExpertRankRow';
import { SideTag } from './SideTag';

/** An expert with the type of play that was won. */
export const HistoricalChampionCell = (props: RankProps) => (
  <ExpertRankRow {...props} start={<SideTag text={props.item.predictionTypeName} />} />
);
