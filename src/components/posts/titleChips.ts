import type { ForumPostRecord, YesNoFlag } from '@/lib/records';

type ChipType = 'shortIssue' | 'title' | 'predictFlag' | 'isTop' | 'isSelected';
export type TitleChip = { id: string; type: ChipType; text: string };

/** Estimated widths in design units; what is not listed is as wide as a Chinese character. */
const WIDTHS: [RegExp, number][] = [
  [/[a-z]/, 30],
  [/[0-9]/, 21],
];
const FULL_WIDTH = 40;
/** Room that the issue takes besides its digits. */
const ISSUE_ROOM = 30;

const widthOf = (character: string) => WIDTHS.find(([letters]) => letters.test(character))?.[1] ?? FULL_WIDTH;
const widthOfText = (text: string) => [...text].reduce((width, character) => width + widthOf(character), 0);

const TAGS = [
  ['predictFlag', '参赛帖'],
  ['isTop', '顶'],
  ['isSelected', '精'],
] as const;

type Parts = { issue: string; title: string; flags: Partial<Record<(typeof TAGS)[number][0], YesNoFlag>> };

/** A title as a flow of chips: its issue, the title in pieces that fit a line, and its tags. */
export function chipsOf({ issue, title, flags }: Parts, viewWidth: number): TitleChip[] {
  const room = issue ? viewWidth - widthOfText(issue) - ISSUE_ROOM : viewWidth;
  return [
    ...(issue ? [{ id: 'issue', type: 'shortIssue' as const, text: issue }] : []),
    ...piecesOf(title, room).map((text, index) => ({ id: `title-${index}`, type: 'title' as const, text })),
    ...TAGS.filter(([flag]) => flags[flag] === 'y').map(([type, text]) => ({ id: type, type, text })),
  ];
}

export function titleChips(post: ForumPostRecord, viewWidth: number) {
  const issue = post.shortIssue || post.issue;
  const shortIssue = issue ? String(issue).padStart(3, '0') : '';
  return chipsOf({ issue: shortIssue, title: plainTitle(post), flags: post }, viewWidth);
}

/** Chinese needs no blanks, but without one "12 24" would be another number. */
const NEEDLESS = /(?<![\da-z]) | (?![\da-z])/gi;

const plainTitle = ({ title, postTitle }: ForumPostRecord) =>
  (title || postTitle || '').replace(/\s+/g, ' ').replace(NEEDLESS, '').replace(/（/g, '(').replace(/）/g, ')');

function piecesOf(text: string, room: number) {
  const pieces: string[] = [];
  let left = 0;
  for (const character of text) {
    const width = widthOf(character);
    if (width > room) break;
    if (width > left) {
      pieces.push('');
      left = room;
    }
    pieces[pieces.length - 1] += character;
    left -= width;
  }
  return pieces;
}
