/*
 * Drives the forum's topic list and the two writing forms in a browser, and checks both what the
 * page shows and what the app sends. A wait for a request starts before or together with the tap
 * that causes it, and the body it carries is compared with what was typed, coloured or picked.
 * Where a test aborts a call with `page.route`, it looks at what survives the failure, or reads a
 * post without letting it through.
 */
import { expect, type Page, test } from '@playwright/test';

import { lotteryOf } from '../sandbox/draws';
import { openApp, openAppAs, openScreen, tapToSend, said } from './app';

/** They have written nothing yet, and no other test uses them. */
const [WRITER, GAMBLER] = ['1023', '1024'];

const body = (page: Page) => page.getByRole('textbox', { name: '内容:' });
/**
 * `exact` keeps out 发布帖子, which a match by substring would find too. Of several matches, the last
 * in the document counts.
 */
const publishButton = (page: Page) => page.getByRole('button', { name: '发布', exact: true }).last();
const publish = (page: Page) => publishButton(page).click();

/** Waits for the next request to a call, and gives what it sends. */
const sent = async (page: Page, call: RegExp) =>
  (await page.waitForRequest(request => request.method() === 'POST' && call.test(request.url()))).postDataJSON();

async function addPicture(page: Page) {
  // The wait has to begin before the click, or a chooser that opens at once is missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '添加图片' }).click();
  await (await chooser).setFiles('assets/common/login_logo.png');
}

/** Types as with a Chinese input method: first letters show, then characters take their place. */
async function compose(page: Page, letters: string, characters: string) {
  // The DevTools protocol ties this to Chromium. For `kan` the field shows k, ka and kan in turn,
  // with the caret at the end.
  const browser = await page.context().newCDPSession(page);
  for (let end = 1; end <= letters.length; end++) {
    const text = letters.slice(0, end);
    await browser.send('Input.imeSetComposition', { text, selectionStart: end, selectionEnd: end });
  }
  // Text inserted while a composition is open replaces it, so 看 takes the place of `kan` instead
  // of following it.
  await browser.send('Input.insertText', { text: characters });
}

test('the forum shows the topics of a lottery, of a kind and by a rule', async ({ page }) => {
  await openApp(page);
  const all = page.waitForRequest(/allTopic\/all$/);
  await page.getByRole('button', { name: '高手论坛' }).click();
  await all;
  await expect(page.getByTestId('forum-post').first()).toBeVisible();

  const lists: string[] = [];
  page.on('request', request => {
    // Further pages carry a `scrollId`. They are left out, so that scrolling can't change the
    // total checked below.
    const isFirst = !request.postData()?.includes('scrollId');
    if (request.method() === 'POST' && request.url().endsWith('/topic/query') && isFirst) lists.push(request.url());
  });
  const search = () => sent(page, /topic\/query$/);
  const [contests] = await Promise.all([search(), page.getByRole('tab', { name: '参赛贴' }).click()]);
  // `toEqual` pins the whole body: no lottery is chosen yet, and `isHot` must be absent.
  expect(contests).toEqual({ gameType: '', postType: 'p', predictFlag: 'y' });
  await expect(page.getByTestId('forum-post').first()).toContainText('参赛帖');
  // The choices add up: 热门 keeps the contest rule, and 港彩 below keeps `isHot` while it sets
  // `gameType` to 2, the number of hk6.
  const [hot] = await Promise.all([search(), page.getByRole('tab', { name: '热门' }).click()]);
  expect(hot).toMatchObject({ predictFlag: 'y', isHot: 'y' });
  const { gameType } = lotteryOf('hk6')!;
  const [ofHongKong] = await Promise.all([search(), page.getByRole('tab', { name: '港彩' }).last().click()]);
  expect(ofHongKong).toMatchObject({ gameType, isHot: 'y' });
  // A tap on the chosen kind loads its topics again.
  await Promise.all([search(), page.getByRole('tab', { name: '热门' }).click()]);
  // Contests, hot, 港彩 and hot again make four. A fifth would mean that some tap asked twice.
  expect(lists).toHaveLength(4);

  // Nobody is signed in here, so the button leads to the password field.
  await page.getByRole('button', { name: '发布帖子' }).click();
  await expect(page.getByPlaceholder('请输入密码')).toBeVisible();
});

test('coloured words, typed in Chinese, and a picture reach the forum, also after a failure', async ({ page }) => {
  await openAppAs(page, WRITER);
  await page.getByRole('button', { name: '高手论坛' }).click();
  await page.getByRole('tab', { name: '港彩' }).last().click();
  await page.getByRole('button', { name: '发布帖子' }).click();
  await page.getByRole('textbox', { name: '标题:' }).fill('红波走势');
  await body(page).click();
  // Typed before a colour is chosen, this gets #434343. Its `<` must be sent as `&lt;` and still
  // show as `<`.
  await page.keyboard.type('1<2 ');
  await page.getByRole('button', { name: '红色' }).click();
  await compose(page, 'hongbo', '红波');
  // The caret goes to the front, so blue text is composed before words that must keep their own
  // colours.
  await page.keyboard.press('Home');
  await page.getByRole('button', { name: '蓝色' }).click();
  await compose(page, 'kan', '看');
  await addPicture(page);

  // Only the upload fails. Text and picture must outlast it, so that a second tap on the button is
  // enough.
  await page.route(/upload\/single$/, route => route.abort());
  await publish(page);
  await said(page, '上传失败');
  await page.unroute(/upload\/single$/);
  await expect(body(page)).toHaveValue('看1<2 红波');
  await expect(page.getByRole('button', { name: '删除图片' })).toBeVisible();

  // The coloured pieces stand in the order of the text, not in that of typing: 看 came last and is
  // sent first.
  expect(await tapToSend(publishButton(page), /bbsForumPost\/create$/)).toEqual({
    forumId: 'userPublic',
    hasAttachment: 'y',
    postGametypeRef: 'hk6',
    title: '红波走势',
    postContent:
      '<span style="color: #529FFD">看</span><span style="color: #434343">1&lt;2 </span><span style="color: #FF2C2C">红波</span>',
    attachments: [{ url: expect.stringMatching(/^upload\//), fileType: 'p' }],
    predictFlag: 'n',
  });
  await said(page, '发布成功');

  // The forum is back at all lotteries.
  const card = page.getByTestId('forum-post').filter({ hasText: '红波走势' });
  await expect(card).toContainText('看1<2 红波');
  await expect(card.getByRole('button', { name: '查看图片' })).toBeVisible();
});

test('what was written comes back: when it is undone, and when the form was left', async ({ page }) => {
  await openAppAs(page);
  const open = () => openScreen(page, 'CreatePostViewController', { forumId: 'userPublic' });
  await open();
  await body(page).click();
  await page.keyboard.type('看');
  await page.getByRole('button', { name: '红色' }).click();
  await page.keyboard.type('红波');
  // Nothing is typed in blue. After the undo 红波 must still be red, and the post must hold no blue
  // piece.
  await page.getByRole('button', { name: '蓝色' }).click();
  await page.keyboard.press('Control+a');
  await page.keyboard.press('Delete');
  await page.keyboard.press('Control+z');

  await expect(body(page)).toHaveValue('看红波');
  await page.getByRole('button', { name: '返回' }).last().click();
  // Once the form is gone, the text found below can't come from one that stayed open.
  await expect(page.getByRole('heading', { name: '发布（论坛贴）' })).toHaveCount(0);

  await open();
  // `waitForRequest` sees a request even if it is aborted, so the body can be read though nothing
  // is published.
  await page.route(/bbsForumPost\/create$/, route => route.abort());
  const [post] = await Promise.all([sent(page, /bbsForumPost\/create$/), publish(page)]);
  expect(post.postContent).toBe('<span style="color: #434343">看</span><span style="color: #FF2C2C">红波</span>');
});

test('a post enters the contest with picks that can be changed', async ({ page }) => {
  await openAppAs(page, GAMBLER);
  await openScreen(page, 'CreatePostViewController', { forumId: 'userPublic' });
  // Repeats the tap until the message shows. With the usual 30 seconds instead of one, a single
  // lost tap would hold up the loop.
  await expect(async () => {
    await page.getByRole('button', { name: '加载上期标题' }).click();
    await expect(page.getByRole('status')).toHaveText('上一期沒有發布帖子', { timeout: 1000 });
  }).toPass();
  await body(page).fill('一起来');
  // Another lottery clears the form, so the app asks first.
  await page.getByRole('tab', { name: '港彩' }).last().click();
  await page.getByRole('alertdialog').getByRole('button', { name: '取消' }).click();
  await expect(body(page)).toHaveValue('一起来');
  await page.getByRole('button', { name: '立即参赛' }).click();
  await page.getByRole('radio', { name: '一肖一码' }).click();
  await page.getByRole('button', { name: '确认' }).click();

  const pick = (value: string) => page.getByRole('checkbox', { name: value, exact: true }).click();
  await pick('鼠');
  await pick('龙');
  await page.getByRole('button', { name: /添加号码/ }).click();
  const number = page.getByRole('group', { name: '号码' }).getByRole('checkbox').first();
  // The label is read from the page, to be found again when the picks are reopened.
  const first = await number.getAttribute('aria-label');
  await number.click();
  await page.getByRole('button', { name: '提交' }).click();
  await expect(page.getByText('(发布即参赛成功)')).toBeVisible();

  // The values can't load from here on, yet the number picked before must still be shown.
  await page.route(/allNumInfo/, route => route.abort());
  await page.getByRole('button', { name: '立即参赛' }).click();
  await expect(page.getByText(`已选择: ${first}`)).toBeVisible();
  await page.getByRole('button', { name: '清除号码' }).click();
  // 龙 was ticked earlier, so this tap takes it off and leaves 鼠 alone.
  await pick('龙');
  // The values for the other step of the contest still have to load.
  await page.getByRole('button', { name: /添加号码/ }).click();
  await page.unroute(/allNumInfo/);
  await page.getByRole('button', { name: '重试' }).click();
  await expect(page.getByRole('group', { name: '号码' }).getByRole('checkbox')).not.toHaveCount(0);
  await page.getByRole('button', { name: '清除号码' }).click();
  await page.getByRole('button', { name: '提交' }).click();

  const [post] = await Promise.all([sent(page, /createPostWithPrediction$/), publish(page)]);
  // The cleared number and 龙 are gone. `gameType` 1 is a6, so the cancelled change to 港彩, which is
  // 2, left no trace.
  expect(post.predictions).toEqual([{ playTypeCode: 'XM1', predict: ['鼠'], gameType: 1 }]);
  await said(page, '发布成功');
  await expect(page.getByRole('heading', { name: '发布（论坛贴）' })).toHaveCount(0);

  await openScreen(page, 'CreatePostViewController', { forumId: 'userPublic' });
  await page.getByRole('button', { name: '立即参赛' }).click();
  // The entry now counts for this person, and the same play can't be chosen again. Another test
  // with this person would find it disabled too.
  await expect(page.getByRole('radio', { name: '一肖一码' })).toBeDisabled();
});

test('a guest writes about a newspaper, signs in on the way, and loses nothing', async ({ page }) => {
  await openApp(page);
  const uploads: string[] = [];
  page.on('request', request => /upload\/single$/.test(request.url()) && uploads.push(request.url()));
  await openScreen(page, 'CreateArticleViewController', { forumId: 'myForum', imgPath: 'tk/1.jpg', title: '老图新解' });
  await body(page).fill('第一行\n第二行');
  // For a guest this tap leads to the sign-in. Afterwards the form is back with its text, and the
  // button has to be tapped once more.
  await publish(page);
  await page.getByPlaceholder('请输入手机号').fill('13800138000');
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await page.getByRole('button', { name: '登录', exact: true }).click();

  await expect(body(page)).toHaveValue('第一行\n第二行');
  expect(await tapToSend(publishButton(page), /bbsForumPost\/create$/)).toMatchObject({
    forumId: 'myForum',
    title: '老图新解',
    postContent: '第一行\n第二行',
    attachments: [{ url: 'tk/1.jpg', fileType: 'p' }],
  });
  await expect(page.getByRole('heading', { name: '发布（发现贴）' })).toHaveCount(0);
  // The picture was given as a path, so publishing must send that path and upload nothing. The
  // check waits until the form has closed.
  expect(uploads).toEqual([]);
});
