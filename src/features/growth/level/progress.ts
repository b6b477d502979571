import type { VipLevelInfo } from '@/lib/records';

/** How far the next level is: as a part of 1, and in words when both scores are known. */
export function progressOf(info: VipLevelInfo) {
  const { userCurrentVip, maxVip, userCurrentScore: score = NaN, theScoreOfNextVipLevel: next = NaN } = info;
  const isSound = Number.isFinite(score) && Number.isFinite(next) && next > 0;
  const isHighest = userCurrentVip !== undefined && userCurrentVip === maxVip;
  const part = isHighest ? 1 : isSound ? Math.min(Math.max(score / next, 0), 1) : 0;
  return { part, text: isSound ? `升级进度：${score}/${next}` : '' };
}
