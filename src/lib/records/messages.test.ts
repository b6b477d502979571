/*
 * Feeds raw activities to the `activity` reader and compares the fields it settles on, whichever
 * form they came in.
 */
import { expect, it } from 'vitest';

import { activity } from './messages';

it('reads activities in both forms, and one bad time costs only itself', () => {
  // Months count from 0, so 11 is December.
  const time = Date.UTC(2025, 11, 1, 12);
  // An `activityId` of 0 is falsy, so `id` 7 wins.
  const cases: [sent: object, read: object][] = [
    [
      { activityId: 3, activityName: '签到', imgPath: 'a.jpg', url: 'https://x.test', createTime: '2025-12-01' },
      { activityId: '3', activityName: '签到', imgPath: 'a.jpg', url: 'https://x.test', createTime: '2025-12-01' },
    ],
    [
      { activityId: 0, id: 7, title: '擂台', siteLogo: 'b.jpg', msgObj: { url: 'https://y.test' }, msgTime: time },
      {
        activityId: '7',
        activityName: '擂台',
        imgPath: 'b.jpg',
        url: 'https://y.test',
        createTime: '2025-12-01T12:00:00.000Z',
      },
    ],
    [
      { id: 8, msgTime: 'soon' },
      { activityId: '8', activityName: '', url: '', createTime: '' },
    ],
    [{ id: 9, msgTime: 1e300 }, { createTime: '' }],
  ];
  // `toMatchObject` ignores additional members, such as the sent `id` and `msgTime` that the
  // reader's spread keeps.
  for (const [sent, read] of cases) expect(activity(sent)).toMatchObject(read);
});
