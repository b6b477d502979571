/*
 * Checks the part and the text of progressOf on records that have passed through vipLevel, as
 * strings may stand for numbers.
 */
import { expect, it } from 'vitest';

import { vipLevel } from '@/lib/records';

import { progressOf } from './progress';

// The highest level fills the bar whatever the score: '9' of 9 gives 1 even with 5 of 300.
it.each([
  [{ userCurrentVip: 6, maxVip: 9, userCurrentScore: 120, theScoreOfNextVipLevel: '300' }, 0.4, '升级进度：120/300'],
  [{ userCurrentVip: 6, maxVip: 9, userCurrentScore: 400, theScoreOfNextVipLevel: 300 }, 1, '升级进度：400/300'],
  [{ userCurrentVip: '9', maxVip: 9, userCurrentScore: 5, theScoreOfNextVipLevel: 300 }, 1, '升级进度：5/300'],
  [{ userCurrentVip: 9, maxVip: 9 }, 1, ''],
  [{ userCurrentVip: 6, maxVip: 9, userCurrentScore: 120, theScoreOfNextVipLevel: 0 }, 0, ''],
  [{ userCurrentVip: 6, maxVip: 9, userCurrentScore: 'viel', theScoreOfNextVipLevel: 300 }, 0, ''],
  [{}, 0, ''],
])('%j', (sent, part, text) => expect(progressOf(vipLevel(sent)!)).toEqual({ part, text }));
