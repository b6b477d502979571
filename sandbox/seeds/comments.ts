/** What people say to each other under posts, newspapers and whatever else can be talked about. */
import { chance } from '../random';
import { PEOPLE } from './people';

export type Comment = {
  id: string;
  /** The post or other thing that it stands under, as `targetOf` names it. */
  target: string;
  userId: string;
  text: string;
  /** Stored paths. */
  pictures: string[];
  time: number;
  /** The ids from the comment that began the thread down to this one. */
  path: string[];
  /** How many had liked it before the sandbox started. */
  likeCount: number;
};

const COMMENTS = [
  '跟了，今晚见分晓。',
  '思路清楚，收藏慢慢看。',
  '上期就是听你的，谢谢老师！',
  '我看法不太一样，这期更偏向小数。',
  '请问这个是怎么算出来的？',
  '每期都来报到，支持一下。',
  '少而精，比那些一大片的强多了。',
  '红波追了三期，这次先歇一歇。',
  '和我手上的图对得上，有戏。',
  '新人学习中，能讲讲尾数怎么看吗？',
  '量力而行，小玩怡情。',
  '上期差一点点，可惜了。',
  '楼主稳，坐等开奖。',
  '记在本子上了，开完再来对答案。',
  '冷号真的会出吗？有点不敢跟。',
  '这个生肖我也看好，英雄所见略同。',
  '开奖前再来看一遍。👍',
  '说得在理，走势图上也是这么走的。',
  '这么多年了，还是你的分析最耐看。',
  '蓝波也要防一手吧？',
  '打卡第九十九天。',
  '孩子睡了，终于能静下心看图。',
  '字少事大，懂的都懂。',
  '单双这块我有保留意见。',
  '看完觉得自己又行了。😂',
  '求更新，天天来等。',
  '数据从哪一期开始统计的？',
  '先点赞再看。',
];

/** Words for a picture that the writer has taken. */
const SIGHTS = ['出门时拍的，祝大家好运！', '窗外的风景，看着就心情好。', '路上随手一拍，好兆头。'];

const ANSWERS = [
  '同感，我也是这么看的。',
  '谢谢解答，明白了！',
  '别急，多看几期就懂了。',
  '哈哈，开奖后再来聊。',
  '这期我倒是反着看的。',
  '对，关键看上一期的尾数。',
  '借你吉言！🍀',
  '可以先从生肖表记起，不难的。',
  '+1，一起等九点半。',
  '你说的那期我有印象。',
  '稳一点好，不要全押。',
  '有道理，我再想想。',
];

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/**
 * Makes up comments from the first day after `since`, oldest first. There are fewer than `wanted` when that was only a
 * moment ago.
 */
export function conversation(target: string, since: number, now: number, wanted: number): Comment[] {
  const until = Math.min(now, since + DAY);
  const { next, between, pick, some, happens } = chance(`comments on ${target}`);
  const count = Math.floor(Math.min(wanted, Math.max(0, (until - since) / (5 * MINUTE))));
  const texts = some(COMMENTS, count);
  const said: Comment[] = [];
  for (let place = 0; place < count; place++) {
    const answered = said.length && happens(0.45) ? pick(said) : undefined;
    const id = `${target.replace(':', '-')}-c${place + 1}`;
    const isSight = !answered && happens(0.1);
    said.push({
      id,
      target,
      userId: pick(PEOPLE.filter(({ userId }) => userId !== answered?.userId)).userId,
      text: answered ? pick(ANSWERS) : isSight ? pick(SIGHTS) : texts[place % texts.length]!,
      pictures: isSight ? [`comment/${id}.jpg`] : [],
      time: Math.round(since + ((until - since) * (place + next())) / count),
      path: [...(answered?.path ?? []), id],
      likeCount: happens(0.5) ? between(1, 36) : 0,
    });
  }
  return said;
}
