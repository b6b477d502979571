/** The gallery of people: portraits in series. */
import { drawsOf, isOver } from '../draws';
import { beijingYear } from '../times';
import { chance } from '../random';
import { postApart } from './apart';
import type { ForumPost } from './posts';

/**
 * The last number is that of the posts. The app shows ten at a time: there are series with more, with just ten, and
 * with fewer.
 */
const SERIES: [forumId: string, forumName: string, count: number][] = [
  ['g01', '清新', 25],
  ['g02', '古风', 10],
  ['g03', '旗袍', 14],
  ['g04', '海边', 18],
  ['g05', '街拍', 12],
  ['g06', '田园', 8],
  ['g07', '冬日', 6],
];

export const galleryForums = SERIES.map(([forumId, forumName, count]) => ({ forumId, forumName, count }));

const TITLES = [
  '风把草帽吹歪了',
  '等一场晚霞',
  '今天的云很听话',
  '桥边的小茶馆',
  '去年夏天的胶片',
  '山那边有光',
  '午后三点半',
  '船还没有来',
  '外婆织的毛衣',
  '雨停了就出发',
  '塔下的回头一望',
  '竹林里的脚步声',
  '湖水比昨天更蓝',
  '第一次穿这件',
  '把笑留在这里',
  'Hello 春天',
  '晒太阳的人',
  '走累了歇一会',
  '风铃响了两下',
  '周末不看手机',
  '老街转角遇见你',
  '日落前的最后一张',
  '松树下的约定',
  '慢一点也没关系',
  '和月亮合个影',
  '一封没寄出的信',
];

/** The posts of a series; nothing for the id of another kind of forum. */
export function galleryPosts(forumId: string): ForumPost[] | undefined {
  const series = galleryForums.find(each => each.forumId === forumId);
  if (!series) return undefined;
  const year = beijingYear(Date.now());
  const draws = [...drawsOf('a6', year - 1), ...drawsOf('a6', year)].filter(draw => isOver(draw)).reverse();
  const random = chance(`gallery ${forumId}`);
  return random.some(TITLES, series.count).map((title, index) =>
    postApart({
      forumId,
      place: index + 1,
      code: 'a6',
      draw: draws[index * 3]!,
      title,
      postContent: `<p>${series.forumName}系列，随手拍的几张，喜欢就点个赞。</p>`,
      // Every third post has just one picture.
      pictures: Array.from(
        { length: index % 3 === 2 ? 1 : random.between(2, 5) },
        (_, picture) => `beauty/${forumId}-${index + 1}-${picture + 1}.jpg`,
      ),
    }),
  );
}
