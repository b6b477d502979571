export { DomainSimpleStore } from '@/services/DomainSimpleStore';

export { AnnStore } from './AnnStore';
export * from './calls';
export { DetailStore } from './DetailStore';
export { FollowFansStore } from './FollowFansStore';
export { LiveChatStore } from './LiveChatStore';
export { LotteryStore } from './LotteryStore';
export { type Mark, MarkStore, type MarkTarget } from './MarkStore';
export { SingletonStore } from './SingletonStore';
export { TaoLiaoStore } from './TaoLiaoStore';
export { UserStore } from './UserStore';
export { XunBaoStore } from './XunBaoStore';
