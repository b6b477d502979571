/*
 * Covers the screens off the main path: the corpus, the search for experts and the picture
 * gallery. Most tests compare what the page shows with the requests it sent, which requestsOf
 * collects from the moment it is called. Some answer calls themselves to force a failure or an
 * exact number of results. Where a delay is under test, the page's clock is set up before the app
 * opens and is then stopped and moved by hand.
 */
import { expect, type Page, test } from '@playwright/test';

import { postsApart } from '../sandbox/posts';
import { galleryForums } from '../sandbox/seeds/gallery';
import { openApp, openAppAs, openScreen, said, setClock } from './app';

const THIS_YEAR = new Date().getFullYear();

/** Collects what the app sends to a call. */
function requestsOf(page: Page, path: string) {
  // The array is returned at once and goes on filling as requests are sent, so it must be asked
  // for before the action whose calls are of interest.
  const bodies: Record<string, unknown>[] = [];
  page.on('request', request => {
    if (request.method() === 'POST' && request.url().endsWith(path)) bodies.push(request.postDataJSON());
  });
  return bodies;
}

test('the corpus of any year is looked through by name', async ({ page }) => {
  const asked = requestsOf(page, '/corpusForumList');
  await openApp(page);
  await page.getByRole('button', { name: '资料大全' }).click();
  const forums = page.getByRole('button', { name: /^(平特一肖|三肖六码|波色走势)$/ });
  await expect(forums).toHaveCount(3);

  const field = page.getByPlaceholder('搜寻相关标题文章');
  // The spaces around the word are ignored when the forums on the page are filtered: two of the
  // three names contain 肖.
  await field.fill(' 肖 ');
  await field.press('Enter');
  await expect(forums).toHaveText(['平特一肖', '三肖六码']);
  await field.fill('没有这个');
  await field.press('Enter');
  await expect(page.getByText('未搜到相关的内容，请重新输入')).toBeVisible();
  await page.getByRole('button', { name: '清除' }).click();
  await expect(forums).toHaveCount(3);

  // The forums of another year are searched for the text in the field, spaces included.
  await field.fill(' 波色');
  const choose = async (year: number) => {
    await page.getByRole('button', { name: '選擇年份' }).click();
    await page.getByRole('option', { name: `${year}年` }).click();
    await page.getByRole('button', { name: '確認' }).click();
  };
  await choose(THIS_YEAR - 1);
  await expect(forums).toHaveText(['波色走势']);
  await choose(THIS_YEAR - 4);
  await expect(page.getByText('暂无数据')).toBeVisible();
  // Three calls for the whole test so far, one for each year shown. The searches with Enter and
  // the clearing are missing because they sent none.
  expect(asked).toEqual([
    { gameType: 1, year: THIS_YEAR },
    { gameType: 1, year: THIS_YEAR - 1, forumName: ' 波色' },
    { gameType: 1, year: THIS_YEAR - 4, forumName: ' 波色' },
  ]);

  // When nothing of a year matches, clearing the field still brings all its forums back.
  await field.fill('没有这个');
  await choose(THIS_YEAR - 1);
  await expect(page.getByText('暂无数据')).toBeVisible();
  await page.getByRole('button', { name: '清除' }).click();
  await expect(forums).toHaveCount(3);
});

test('the posts of a corpus forum lose no page, and stay found after one was read', async ({ page }) => {
  await openApp(page);
  await page.getByRole('button', { name: '资料大全' }).click();
  const asked = requestsOf(page, '/bbsForumPost/list');
  await page.getByRole('button', { name: '平特一肖' }).click();
  const posts = page.getByTestId('forum-post');
  await expect(posts.first()).toBeVisible();

  // An answer that claims success but has no data counts as a failed page, and the list must offer
  // to try again.
  await page.route(/bbsForumPost\/list$/, route => route.fulfill({ json: { success: true, data: null } }));
  await posts.last().scrollIntoViewIfNeeded();
  const retry = page.getByText('重试');
  await expect(retry).toBeVisible();
  await page.unroute(/bbsForumPost\/list$/);
  await retry.click();
  await expect.poll(() => posts.count()).toBeGreaterThan(10);
  // Page 2 is asked for twice, once in vain and once on retry. Had the failure moved the counter
  // on, the list would read 1, 2, 3 and ten posts would be lost.
  expect(asked.slice(0, 3).map(({ page: number }) => number)).toEqual([1, 2, 2]);

  const field = page.getByPlaceholder('搜寻作者或标题');
  await field.fill(' 笔记 ');
  await field.press('Enter');
  await expect(posts.filter({ hasNotText: '笔记' })).toHaveCount(0);
  // The text is sent without its outer spaces, while the field keeps them, as the check after the
  // return shows.
  expect(asked.at(-1)).toMatchObject({ page: 1, postContent: '笔记' });

  await posts.first().getByLabel('阅读').click();
  await expect(page.getByRole('heading', { name: '热门评论' })).toBeVisible();
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(field).toHaveValue(' 笔记 ');
  expect(asked.at(-1)).toMatchObject({ page: 1, postContent: '笔记' });
  await expect(posts.filter({ hasNotText: '笔记' })).toHaveCount(0);
});

test('experts are found by name once the words stand still, page by page', async ({ page }) => {
  const found = Array.from({ length: 25 }, (_, index) => ({ userId: `e${index}`, nickname: `阿明${index + 1}` }));
  await page.route(/expertSearch$/, route => {
    const { page: number, size } = route.request().postDataJSON();
    // Page 3 at size 10 takes the places from 20 up to 30, of which only five exist, so the pages
    // hold 10, 10 and 5 people.
    const list = found.slice((number - 1) * size, number * size);
    return route.fulfill({ json: { success: true, data: { list, total: found.length } } });
  });
  await setClock(page);
  await openApp(page);
  await openScreen(page, 'KingofLiuhe');
  await page.getByRole('button', { name: '搜索' }).click();
  const asked = requestsOf(page, '/expertSearch');
  const experts = page.getByTestId('expert').filter({ hasText: '查看' });
  await expect(experts.first()).toContainText('粉丝');

  const field = page.getByPlaceholder('搜寻用户');
  // Three characters come 30 milliseconds apart, faster than the app takes the words to stand
  // still. The first request must therefore carry the whole text, leading space included.
  await field.pressSequentially(' 阿明', { delay: 30 });
  await expect(experts.first()).toContainText('阿明1');
  expect(asked[0]).toEqual({ nickname: ' 阿明', page: 1, size: 10 });
  // These are the last people of the three pages. Seeing each one before scrolling on makes sure
  // that a page has arrived before the next is asked for.
  for (const number of [10, 20, 25]) {
    await expect(experts.filter({ hasText: `阿明${number}` })).toHaveCount(1);
    await experts.last().scrollIntoViewIfNeeded();
  }
  await expect(page.getByText('没有更多了').last()).toBeVisible();

  // A text that is cleared at once is never searched for.
  expect(asked.map(({ page: number }) => number)).toEqual([1, 2, 3]);
  // The clock stops a second ahead of the page's present time. No timer can then fire between
  // typing and clearing, however slow the machine is.
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await field.pressSequentially('x');
  await page.getByRole('button', { name: '清除' }).click();
  // Any search still waiting for the typing to end would start within this second. The count of
  // requests stays at three, so the letter was dropped.
  await page.clock.runFor(1000);
  await page.clock.resume();
  await expect(experts.filter({ hasText: '阿明' })).toHaveCount(0);
  await expect(experts.first()).toBeVisible();
  expect(asked).toHaveLength(3);

  // Two quick taps must open the expert's page once: one heading now, and none after a single step
  // back.
  await experts.first().getByRole('button', { name: '查看' }).dblclick();
  await expect(page.getByRole('heading', { name: '专家主页' })).toHaveCount(1);
  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(page.getByRole('heading', { name: '专家主页' })).toHaveCount(0);
});

test('the gallery is looked through by series and title', async ({ page }) => {
  const [fresh, second] = galleryForums;
  await openApp(page);
  // The toolbox, which is a web page, leads to it.
  await page.getByRole('button', { name: '工具宝箱' }).click();
  await page.frameLocator('iframe').getByText('打开图库').click();
  const series = page.getByRole('tab', { name: fresh!.forumName });
  await expect(series).toHaveAttribute('aria-selected', 'true');

  // More posts show as one scrolls, until all are there.
  await expect(async () => {
    // The short timeout ends each try after two seconds, so that the wheel is turned again instead
    // of waiting for an end that needs more scrolling.
    await page.mouse.wheel(0, 2000);
    await expect(page.getByText('没有更多了')).toBeVisible({ timeout: 2000 });
  }).toPass();
  await page.mouse.wheel(0, -30_000);
  await page.getByRole('button', { name: '全部分类' }).click();
  await page.getByRole('button', { name: second!.forumName, exact: true }).click();
  await expect(series).toHaveAttribute('aria-selected', 'false');
  await expect(page.getByText('没有更多了')).toBeAttached();

  // The text in the field also filters the next series.
  const { title } = postsApart(fresh!.forumId)![0]!;
  const field = page.getByPlaceholder('请输入搜索关键字');
  await field.fill('没有这张');
  await expect(page.getByText('暂无数据')).toBeVisible();
  // The title belongs to the first series but is typed while the second is open. Choosing the
  // first series then has to apply it, without the spaces.
  await field.fill(` ${title} `);
  await series.click();
  await expect(page.getByRole('button', { name: title })).toBeVisible();
  await expect(page.getByText('没有更多了')).toBeVisible();
});

test('cards wait a moment for their pictures, and stay where they show even if those come late', async ({ page }) => {
  // Sorting into a new array leaves the sandbox's own list in its order. Index 2 is the third
  // newest post.
  const newest = postsApart(galleryForums[0]!.forumId)!.toSorted((a, b) => b.modifyTime - a.modifyTime);
  // The second card of its column: it stands below a picture, so it would move if that changed its height.
  const card = page.getByRole('button', { name: newest[2]!.title, includeHidden: true });
  // This is the distance of the card's upper edge from the top of the window, which changes when a
  // picture above it grows or shrinks.
  const height = async () => (await card.boundingBox())!.y;
  await setClock(page);
  await openApp(page);
  let send = () => {};
  const hold = async () => {
    // Each hold has a promise of its own, and send always releases the latest. The earlier route
    // is removed, as its promise is already resolved and would let the pictures through.
    const sent = new Promise<void>(resolve => (send = resolve));
    await page.unrouteAll();
    await page.route(/\.jpg/, async route => {
      await sent;
      await route.continue();
    });
  };

  await hold();
  await page.clock.pauseAt(await page.evaluate(() => Date.now() + 1000));
  await openScreen(page, 'BeautyGallery');
  await expect(card).toBeAttached();
  // While the clock stands still and no picture has come, the card is in the page but not shown. A
  // second later it must appear, at a height that is only guessed.
  await expect(card).toBeHidden();
  await page.clock.runFor(1000);
  await expect(card).toBeVisible();
  const guessed = await height();
  send();
  await page.clock.resume();
  // The pictures must have arrived before the place is compared, or the check would pass without
  // testing anything.
  await page.waitForLoadState('networkidle');
  expect(await height()).toBe(guessed);

  // On the next visit the pictures' shapes are known from the start.
  await page.getByRole('button', { name: '返回' }).last().click();
  // The first visit's card has to be gone, or the checks below could find it instead of the new
  // one.
  await expect(card).not.toBeAttached();
  await hold();
  await openScreen(page, 'BeautyGallery');
  await expect(card).toBeVisible();
  // The pictures are held back again, yet the card shows at once and in another place than the
  // guess. The shapes must have been kept from the first visit.
  expect(await height()).not.toBe(guessed);
  send();
});

test('a post of the gallery turns its pictures, and is liked, talked about and saved', async ({ page }) => {
  // A post with exactly three pictures is chosen, as the download at the end must save three
  // files.
  const post = postsApart(galleryForums[0]!.forumId)!.find(({ attachments }) => attachments.length === 3)!;
  await openAppAs(page, '1007');
  await openScreen(page, 'BeautyGallery');
  const field = page.getByPlaceholder('请输入搜索关键字');
  await field.fill(post.title);
  const card = page.getByRole('button', { name: post.title });
  // The likes are the one text on the card made of digits alone. A second such text would make
  // this locator fail rather than pick the wrong number.
  const likes = Number(await card.getByText(/^\d+$/).textContent());
  await card.click();

  const picture = page.getByRole('img', { name: /^第\d张图片$/ });
  await expect(picture).toHaveAccessibleName('第2张图片');
  await page.getByRole('button', { name: '上一张' }).click();
  await expect(picture).toHaveAccessibleName('第1张图片');

  // The comments below also have a button with this name.
  await page.getByRole('button', { name: '喜欢', exact: true }).last().click();
  await said(page, '喜欢成功');
  await page.getByRole('button', { name: '评论', exact: true }).click();
  await page.getByRole('textbox').last().fill('拍得真好');
  await page.getByRole('button', { name: '发送' }).click();
  await expect(page.getByTestId('comment').filter({ hasText: '拍得真好' })).toHaveCount(1);

  const saved: string[] = [];
  page.on('download', download => saved.push(download.suggestedFilename()));
  await page.getByRole('button', { name: '下载', exact: true }).click();
  await expect.poll(() => saved.length).toBe(3);

  await page.getByRole('button', { name: '返回' }).last().click();
  await expect(field).toHaveValue(post.title);
  // The card behind must show the new like when the reader comes back, and the search text must
  // still be in its field.
  await expect(card).toContainText(String(likes + 1));
});
