/** What the site tells its members, and what others have done with what they wrote. */
import type { MessageRecord } from '@/lib/records';

import { business, forMembers, ok, pageOf } from '../calls';
import { allComments, answeredBy, type Comment, commentOfId, likesComment, seedComments } from '../comments';
import { lastAndNext } from '../draws';
import { beijingText } from '../times';
import { solutionOfId } from '../issues';
import { favourites, likes, targetOf } from '../marks';
import { people, type Person, personOfId } from '../people';
import { allPosts } from '../posts';
import { chance } from '../random';
import { activities, SYSTEM_MESSAGES } from '../seeds/messages';
import { NEWSPAPERS } from '../seeds/newspapers';
import type { ForumPost } from '../seeds/posts';
import { addressOf } from '../server';
import { issueOf } from './newspapers';
import { invitations } from './rooms';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
/**
 * Taken once while loading. The ages of the system messages and the made-up applause count from
 * this moment, so their times stay the same from call to call.
 */
const STARTED = Date.now();

type Paging = { page?: number; size?: number };

type Message = MessageRecord & { time: number };

/**
 * Ages grow by 45 hours: the first message is 3 hours old at the start, the second 48 and the
 * third 93. The ids run from 101 and those of invitations from 201, so they stay apart while there
 * are at most 100 system messages.
 */
const FROM_SYSTEM: Message[] = SYSTEM_MESSAGES.map((message, place) => ({
  ...message,
  msgId: 101 + place,
  time: STARTED - (3 + place * 45) * HOUR,
}));

/** The last of them greets each member on the day they register. */
const greetingFor = (joinedAt: number): Message => ({ ...FROM_SYSTEM.at(-1)!, time: joinedAt });

/** The system writes to everybody. Whoever has just registered gets a greeting, and what is written from then on. */
function messagesFor(user?: Person) {
  // Nobody knows a guest well enough to ask them in.
  const invited = (user ? invitations : []).flatMap(
    ({ roomId, type, title, fromId, time, userId }, place): Message[] => {
      // Drops the member's own invitations and those addressed to somebody else. One without a
      // userId goes to every other member. The user is certain here, since for guests the list is
      // empty and this never runs.
      if (fromId === user!.userId || (userId && userId !== user!.userId)) return [];
      const kind = type === 'VOICE' ? '语音房' : '聊天室';
      const content = `${personOfId(fromId)?.nickname} 邀请您加入${kind}“${title}”`;
      // The id comes from the place in invitations, counted before any are dropped, so all members
      // see the same id for the same invitation. Putting a new one in front would shift the ids
      // and with them the marks for what has been read.
      return [{ type: 't', title: `${kind}邀请`, content, msgId: 201 + place, msgObj: { type, roomId }, time }];
    },
  );
  // Without a joining time this is 0, so guests and such members get all system messages and no
  // greeting.
  const joinedAt = user?.joinedAt ?? 0;
  const all = [...FROM_SYSTEM, ...invited].filter(({ time }) => time > joinedAt);
  // Added after the filter, because its time equals joinedAt and the strict comparison would throw
  // it out.
  if (joinedAt) all.push(greetingFor(joinedAt));
  return all.sort((a, b) => b.time - a.time);
}

/** The ids of the messages that each member has read. */
const read = new Map<string, Set<number | string>>();
/**
 * Whoever has read nothing gets a new empty set that is not stored. Adding to it would be lost, so
 * markAsRead puts a whole set into the map instead.
 */
const readBy = (user?: Person) => read.get(user?.userId ?? '') ?? new Set();

business('/biz/message/list', ({ type, ...paging }: Paging & { type?: string }, caller) => {
  const isRead = readBy(caller);
  // type may hold several kinds separated by commas: 't,z' keeps messages of either. Without it
  // all are kept.
  const wanted = messagesFor(caller).filter(message => !type || type.split(',').includes(message.type!));
  return pageOf(wanted, paging, ({ time, ...message }) => ({
    ...message,
    msgTime: message.type === 'z' ? beijingText(time) : time,
    isRead: isRead.has(message.msgId!),
  }));
});

business('/biz/message/markAsRead', ({ ids }: { ids: (number | string)[] }, caller) => {
  // Joins the new ids to the earlier ones, so nothing becomes unread again. A Set tells 101 from
  // '101', so ids must come back in the type in which the list sent them. For guests nothing is
  // kept.
  if (caller) read.set(caller.userId, new Set([...readBy(caller), ...ids]));
  return ok();
});

/** What members have liked and kept of each other's posts by now, each within its first day. */
for (const { id, postUserId, modifyTime } of allPosts()) {
  const { happens, next } = chance(`applause for ${id}`);
  for (const { userId } of people) {
    const time = Math.round(modifyTime + next() * DAY);
    // Skips the author and whatever would lie in the future. If a post was 2 hours old at the
    // start and the draw is 0.5, the time falls 12 hours after the post and is left out, so young
    // posts have gathered less applause.
    if (userId === postUserId || time > STARTED) continue;
    if (happens(0.05)) likes.add(userId, targetOf('p', id), time);
    if (happens(0.02)) favourites.add(userId, targetOf('p', id), time);
  }
}

/** Who has liked or kept what somebody wrote, the latest first. */
function applauseFor(user: Person) {
  // Keyed by target, the form in which marks are stored, so that each mark finds its post in one
  // lookup.
  const posts = new Map(allPosts().map(post => [targetOf('p', post.id), post]));
  const whatIsOwn = (target: string): [name: string, pictures: string[]] | undefined => {
    const post = posts.get(target);
    if (post) return post.postUserId === user.userId ? ['帖子', picturesOf(post)] : undefined;
    // Targets that begin with 'c:' or 'u:' belong to comments, and slice(2) leaves the id: 'c:12'
    // becomes '12'. Marks on anything else, or on what others wrote, give undefined and are
    // dropped below.
    const comment = /^[cu]:/.test(target) ? commentOfId(target.slice(2)) : undefined;
    return comment?.userId === user.userId ? ['评论', comment.pictures] : undefined;
  };
  const deeds = people
    .filter(({ userId }) => userId !== user.userId)
    .flatMap(person => [
      ...likes.of(person.userId).map(mark => ({ ...mark, person, verb: '赞了' })),
      ...favourites.of(person.userId).map(mark => ({ ...mark, person, verb: '收藏了' })),
    ]);
  return deeds
    .flatMap(({ target, time, person, verb }) => {
      const own = whatIsOwn(target);
      if (!own) return [];
      const [name, pictures] = own;
      // Built from the deed, its target and the person, so the id stays the same on every call,
      // and liking and keeping the same post remain two messages.
      return { msgId: `${verb} ${target} ${person.userId}`, title: `${verb}你的${name}`, time, person, pictures };
    })
    .sort((a, b) => b.time - a.time);
}

const picturesOf = ({ attachments }: ForumPost) => attachments.map(({ url }) => url);

/** Guests have written nothing that could be liked. */
business('/biz/message/list/favoritesAndLikes', (paging: Paging, caller) =>
  pageOf(caller ? applauseFor(caller) : [], paging, ({ msgId, title, time, person, pictures }) => ({
    msgId,
    title,
    msgTime: time,
    msgObj: {
      userId: person.userId,
      nickname: person.nickname,
      img: person.avatar,
      attachments: pictures.map(url => ({ url })),
    },
  })),
);

/** People also talk under some of the newspapers for the next draw. */
const { last, next } = lastAndNext('a6', STARTED);
// issueOf comes from the newspapers service, not from the issues module, and its id must match the
// one under which listTree looks up threads. Otherwise these comments would never be shown.
for (const paper of NEWSPAPERS.slice(0, 24)) {
  seedComments(targetOf('t', issueOf(paper, next.issue).id), last.start, 12);
}

/** What others have said about somebody's posts, and in answer to somebody's comments. */
function commentsFor({ userId }: Person) {
  const posts = new Map(allPosts().map(post => [targetOf('p', post.id), post]));
  return allComments().flatMap(comment => {
    if (comment.userId === userId) return [];
    const post = posts.get(comment.target);
    // Tested before the ownership of the post, so an answer to somebody's comment under their own
    // post appears once, as an answer.
    if (answeredBy(comment)?.userId === userId) return { comment, post, title: '回复了你的评论' };
    return post?.postUserId === userId ? { comment, post, title: '评论了你的帖子' } : [];
  });
}

function commentObject({ id, target }: Comment) {
  // A target is one letter, a colon and an id: 'p:42' gives 'p' and '42'.
  const [kind, ref] = [target.slice(0, 1), target.slice(2)];
  if (kind === 'p') return { sourceType: 'post', forumPostId: id, postRef: ref, originalPostId: ref };
  // The comment hangs on a solution or directly on an issue. If ref names a solution, its issue is
  // sent; otherwise ref already is the issue's id.
  return { sourceType: 'issue', postId: id, issueId: solutionOfId(ref)?.issue.id ?? ref };
}

forMembers('/biz/message/list/commentsAndMentions', (paging: Paging, user) =>
  pageOf(commentsFor(user), paging, ({ comment, post, title }) => ({
    msgId: comment.id,
    title,
    msgTime: comment.time,
    userId: post?.postUserId,
    msgObj: {
      ...commentObject(comment),
      userId: comment.userId,
      content: comment.text,
      attachments: comment.pictures.map(url => ({ url, fileType: 'p' })),
      isLike: likesComment(user, comment) ? 'y' : 'n',
    },
  })),
);

type Resource = { resourceFlag: string; targetId: string };

// The rows carry no ids, so clients have to match them to their request by position.
business('/biz/user/batch-resourceFlag', (wanted: Resource[], caller) =>
  ok(
    wanted.map(({ resourceFlag, targetId }) => ({
      isLike: likes.has(caller?.userId, targetOf(resourceFlag, targetId)),
    })),
  ),
);

business('/biz/userActivity/getUserActivity', (paging: Paging) =>
  pageOf(
    activities(number => `${addressOf('web')}/partner/activity-${number}`),
    paging,
  ),
);
