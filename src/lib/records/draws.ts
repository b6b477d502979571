import { list, number, type Reader, record, table, text } from '../read';

/** The lotteries by the code that stands in addresses: a6, hk6, tw6, sg6, xa6 and kl8. A site offers some of them. */
export type LotteryTypeCode = string;

/** One lottery of the site. */
export type GameTypeRecord = {
  gameType: number;
  gameTypeCode: LotteryTypeCode;
  gameTypeName: string;
  gameTypeShortName: string;
  gameTypeLongName?: string;
  manageSiteId?: string;
};

export const gameType = record<GameTypeRecord>(
  {
    gameType: number,
    gameTypeCode: text,
    gameTypeName: text,
    gameTypeShortName: text,
    gameTypeLongName: text,
    manageSiteId: text,
  },
  'gameTypeCode',
);

export type BallColor = 'red' | 'blue' | 'green' | 'black';

/** One drawn number with everything that people read into it. */
export type DrawBall = {
  /** Two digits, or "--" when nothing is drawn yet. */
  value: string;
  /** Zodiac animal in the draw's lunar year. */
  pet: string;
  /** Five element in that year. */
  ws: string;
  color: BallColor;
  parity: string;
  combinedParity: string;
  size: string;
  tailSize: string;
  isValid?: boolean;
};

/** One draw: six numbers, then the special number. */
export type DrawRecord = {
  year?: number;
  issue?: string;
  openCode: DrawBall[];
  totalParity: string;
  totalSize: string;
  nextIssue?: string;
  /** Next draw, in milliseconds or (Hong Kong) seconds. */
  nextTime?: number;
  openTime?: number | string;
  recordTime?: number | string;
};

/** A draw without an issue number is none. */
export const draw = record<DrawRecord>(
  { year: number, issue: text, nextIssue: text, openCode: list(record<DrawBall>({ value: text })) },
  'issue',
);

/** A number in the short form of detail screens and predictions. */
export type NumInfoEntry = { num: string; shengxiao: string; fiveElements: string; color: BallColor };

/** One issue's draw as the key-value service keeps it. */
export type IssueDrawResult = {
  taskId?: number;
  year?: number;
  issue?: string;
  /** The seven numbers joined by ",". */
  openCode?: string;
  openTimeStamp?: number;
  nextOpenTimeStamp?: number;
  nextIssue?: string;
};

export const issueDraw = record<IssueDrawResult>({ year: number, issue: text, openCode: text, nextIssue: text });

/** The issue that is open for a lottery, and when the next one is drawn (Beijing time). */
export type CurrentDrawInfo = {
  currentIssue?: string;
  currentYear?: number;
  nextCompleteIssue?: string;
  nextShortIssue?: string;
  nextYear?: number;
  nextOpenTime?: string;
};

/** Keeps unreadable times as texts, since screens treat them differently from missing ones. */
const anyText: Reader<string> = value => (value == null ? undefined : String(value));

export const currentDrawInfo = record<CurrentDrawInfo>({
  currentIssue: text,
  currentYear: number,
  nextCompleteIssue: text,
  nextShortIssue: text,
  nextYear: number,
  nextOpenTime: anyText,
});

/** Draw days by year and two-digit month. */
export type DrawCalendar = Record<string, Record<string, { openDate: string }[]>>;

export const drawCalendar = table(table(list(record<{ openDate: string }>({ openDate: text }, 'openDate'))));

/** The recording of one draw. */
export type ReplayVideoRecord = {
  id?: number | string;
  issue: string;
  /** The seven numbers joined by ",". */
  openCode?: string;
  /** A path on the plain picture host. */
  videoPath?: string;
  /** What stands after "第". */
  videoTitle?: string;
};

export const replay = record<ReplayVideoRecord>(
  { issue: text, openCode: text, videoPath: text, videoTitle: text },
  'issue',
);

/** From which year on draws of a lottery are kept. */
type StartYear = { gameTypeCode: LotteryTypeCode; startYear: number };

export const startYear = record<StartYear>({ gameTypeCode: text, startYear: number }, 'gameTypeCode', 'startYear');
