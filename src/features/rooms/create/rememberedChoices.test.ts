/*
 * Checks how a chosen paper becomes issue fields and the choices that a new voice room keeps.
 */
import { expect, it } from 'vitest';

import { issueFields } from '@/components/rooms/roomPaper';

import { rememberedChoices } from './rememberedChoices';

/**
 * It has no targetId, issueId or title, and so stands for a whole series.
 */
const series = { seriesCode: 's1', seriesName: '跑狗图', gameType: 1 };
const paper = { targetId: 't1', title: '香港跑狗图', serialName: '跑狗图', seriesCode: 's1', gameType: 1 };

it('keeps the issue of a newspaper, by whichever names its list has for it', () => {
  // targetId serves as the issue's id and the first image as background. In the next case the
  // image list is empty, so imgPath is used.
  expect(issueFields({ ...paper, img: [{ url: 'a.jpg' }] })).toEqual({ issueId: 't1', backgroundImg: 'a.jpg' });
  expect(issueFields({ issueId: 'i1', newspaperName: '甲', img: [], imgPath: 'b.jpg' })).toEqual({
    issueId: 'i1',
    backgroundImg: 'b.jpg',
  });
  expect(rememberedChoices('9', 1, paper)).toMatchObject({
    gameSerialNo_name: '跑狗图',
    issueId: 't1',
    issueId_gameSerialNo: 's1',
    issueId_name: '香港跑狗图',
  });
});

it('knows no issue where a whole series was chosen', () => {
  expect(issueFields(series)).toEqual({});
  // The key itself has to be absent, not just undefined, so the keys are compared.
  expect(Object.keys(rememberedChoices('9', 1, series))).not.toContain('issueId');
});
