/*
 * Tests ShownIssue against fake services: which issue it opens, what it says when there is none,
 * and what it shows during and after a turn. The helper `open` prepares the counts and the years,
 * but each test must set the answer for the issue itself before calling it.
 */
import { expect, it, vi } from 'vitest';

import { delayed, fakeServices } from '@/testing/fakeServices';
import { VelToast } from '@/ui/overlays/Toast';

import { ShownIssue } from './ShownIssue';

// Never calls its listener, so no retry is set off by a returning network.
vi.mock('@/platform/network', () => ({ onNetworkBack: () => ({ remove: () => {} }) }));

const services = fakeServices();
const paper = { newspaperCode: 'n1', newspaperName: '彩虹心水', gameType: 2, seriesCode: 's1' };
const record = (number: number, more = {}) => ({ ...paper, issueId: `i${number}`, year: 2026, issue: number, ...more });
const entry = (issue: number) => ({ issue, issueShort: String(issue), text: `${issue}期` });

async function open(years: object = { 2025: [entry(9)], 2026: [entry(3), entry(2), entry(1)] }) {
  services.succeed('/getDetailStats', { totalLikeCount: '8' });
  services.succeed('?newspaperCode=n1', years);
  const issue = new ShownIssue('i2');
  await issue.load();
  // `load` resolves without waiting for the years, so the list has to be awaited here.
  await vi.waitFor(() => expect(issue.years).toBeDefined());
  return issue;
}

it('opens the latest issue in place of a closed one, with its own number among those of its year', async () => {
  // The first request, with 0, finds no record, so a second one with 1 follows and gets issue 3.
  services.answer('/getDetailById', ({ body }) => ({ success: true, data: body.latestIssueIfClose ? record(3) : {} }));
  const issue = await open();
  expect(services.sent('/getDetailById').map(({ body }) => body.latestIssueIfClose)).toEqual([0, 1]);
  expect(issue.detail).toMatchObject({ issueId: 'i3', year: 2026, issue: '3' });
  // The service also sent 2025, but only the group of the record's own year is kept.
  expect(issue.years?.map(({ year, issues }) => [year, issues.length])).toEqual([[2026, 3]]);
  await vi.waitFor(() => expect(issue.detail.totalLikeCount).toBe('8'));
  expect(services.sent('/viewhistory/add')).toHaveLength(1);
});

it('says why there is nothing to show', async () => {
  // Both lookups succeed without a record, which counts as not found.
  services.succeed('/getDetailById', {});
  const issue = new ShownIssue('i2');
  expect(await issue.load()).toBe(false);
  expect(issue.failure).toBe('找不到该期刊');
  // A refusal is an answer, so its text 'no' isn't shown and the general message stands instead.
  services.refuse('/getDetailById', '1', 'no');
  await issue.load();
  expect(issue.failure).toBe('请求失败');
});

it('shows nothing of the issue before under the number of another one', async () => {
  services.succeed('/getDetailById', record(2, { imgPath: 'a.jpg' }));
  // The record is of 2026 but only 2025 has issues, so the list falls back to that year.
  const issue = await open({ 2025: [entry(9)] });
  expect(issue.years?.[0]?.year).toBe(2025);

  const slow = delayed<object>();
  services.answer('/getDetailByIndex', slow.answer);
  // `choose` clears the old data before it first waits, so the next check sees the picture and id
  // gone already.
  const first = issue.choose({ year: 2026, issue: '1' });
  expect(issue.detail).toEqual({ ...paper, year: 2026, issue: '1' });

  // There is no third issue, and the first one comes too late.
  services.succeed('/getDetailByIndex', {});
  // This newer choice makes the first one stale, so the late record is dropped.
  await issue.choose({ year: 2026, issue: '3' });
  slow.give({ success: true, data: record(1) });
  await first;
  expect(issue.detail).toEqual({ ...paper, year: 2026, issue: '3' });

  const toast = vi.spyOn(VelToast, 'toast');
  services.refuse('/getDetailByIndex', '1', '稍后再试');
  await issue.choose({ year: 2026, issue: '1' });
  expect(toast).toHaveBeenCalledWith('稍后再试');
  expect(issue).toMatchObject({ isMissed: true, detail: { issue: '1' } });
  expect(issue.detail.issueId).toBeUndefined();

  // With the years loaded and no id, `load` repeats the choice by number.
  services.succeed('/getDetailByIndex', record(1));
  await issue.load();
  expect(issue.detail.issueId).toBe('i1');
});
