/*
 * Drives the account screens in a browser as a user would: signing in by password or SMS code,
 * registering, resetting a password, editing the profile and signing in again after a session has
 * ended. Most tests reach the form through openSignIn or start with a stored session through
 * openAppAs, then fill in fields and check toasts, alerts and the stored access token. Earlier
 * screens can stay in the page below the current one, so the helpers often take the last match.
 * Tests that register derive a number from the clock, so that they don't meet a member of an
 * earlier run.
 */
import { expect, type Page, test } from '@playwright/test';

import { openApp, openAppAs, openScreen, said, tapUntil } from './app';

const phoneField = (page: Page) => page.getByRole('textbox', { name: '手机号' });
/**
 * The exact name keeps '登录' from also matching '立即登录/注册', and last() picks the button of the
 * screen opened latest, since one below may have a button of the same name.
 */
const submit = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
/** The button of a form takes the next tap only after two seconds. */
const rest = (page: Page) => page.waitForTimeout(2000);

/** Opens the sign-in form as most guests do: with something that needs an account. */
async function openSignIn(page: Page) {
  await openApp(page);
  await page.getByRole('button', { name: '签到有奖' }).click();
  await expect(phoneField(page)).toBeVisible();
}

/** Fills in and sends the sign-in form that is open, for the demo member if no other phone is given. */
async function signIn(page: Page, phone = '13800138000') {
  await phoneField(page).fill(phone);
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await submit(page, '登录');
}

/**
 * The toast alone wouldn't prove much: the form must also be gone, with no text field left, and
 * the token must be stored. Registration passes its own message, as it signs in too.
 */
async function expectSignedIn(page: Page, message = '登录成功') {
  await said(page, message);
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible();
  await expect(page.getByRole('textbox')).toHaveCount(0);
  expect(await page.evaluate(() => localStorage.getItem('accessToken'))).toBeTruthy();
}

test('a password signs in, and never leaves the device', async ({ page }) => {
  // Listening starts before the app opens, so that no request is missed. Address and body are both
  // kept, and the pattern at the end looks for the wrong password abc124 as well as the right one.
  const sent: string[] = [];
  page.on('request', request => sent.push(request.url() + request.postData()));
  await openSignIn(page);

  // The spaces must be dropped, as the field is expected to hold 13800138000 below. Enter has to
  // move the focus to the password, because the next words are typed without choosing a field.
  await phoneField(page).fill('138 0013 8000');
  await phoneField(page).press('Enter');
  await page.keyboard.type('abc124');
  await submit(page, '登录');
  await expect(page.getByRole('alert')).toHaveText('密码错误，请重新输入');
  await expect(phoneField(page)).toHaveValue('13800138000');

  await page.getByPlaceholder('请输入密码').fill('abc123');
  // Changing the password takes the old error away before anything is sent again.
  await expect(page.getByRole('alert')).toBeHidden();
  await rest(page);
  await submit(page, '登录');
  await expectSignedIn(page);
  expect(sent.filter(text => /abc12[34]/.test(text))).toEqual([]);
});

test('an SMS code signs in on the phone that it was sent to', async ({ page }) => {
  await openSignIn(page);
  await page.getByRole('tab', { name: '验证码登录' }).click();

  // Seven digits are too few, so the number is refused before a code is on its way.
  await phoneField(page).fill('1380013');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByRole('alert')).toHaveText('手机格式错误');

  await phoneField(page).fill('13800138000');
  await page.getByRole('button', { name: '获取验证码' }).click();
  await expect(page.getByText(/^\d\ds$/)).toBeVisible();
  // No field is chosen here: asking for a code must have moved the focus to the code's field. The
  // last digit is wrong on purpose, for the step after next.
  await page.keyboard.type('123450');
  // The code was sent to another number, so the app asks for a new one instead of trying it. With
  // the first number back, the same code is tried and found wrong.
  await phoneField(page).fill('13800138001');
  await submit(page, '登录');
  await said(page, '请点击获取验证码');

  await phoneField(page).fill('13800138000');
  await rest(page);
  await submit(page, '登录');
  await expect(page.getByRole('alert')).toHaveText('验证码错误');

  await page.getByPlaceholder('输入验证码').fill('123456');
  await rest(page);
  await submit(page, '登录');
  await expectSignedIn(page);
});

/** Fills in and sends the registration form that is open. */
async function register(page: Page, mobile: string, password: string) {
  // The sign-in form below has a phone field too, hence last(). A code must have been asked for
  // before one is filled in, and the form ends with the member signed in.
  await phoneField(page).last().fill(mobile);
  await page.getByRole('button', { name: '获取验证码' }).click();
  await said(page, '发送验证码成功');
  await page.getByPlaceholder('请输入验证码').fill('123456');
  await page.getByPlaceholder('请设置一个6到16位的密码').fill(password);
  await page.getByPlaceholder('请再次输入密码').fill(password);
  await submit(page, '注册');
  await expectSignedIn(page, '注册成功');
}

/** Makes this browser forget its user. */
const signOut = (page: Page) => page.evaluate(() => localStorage.removeItem('accessToken'));

test('a form shows what is wrong with it, and is sent once however often it is asked to', async ({ page }) => {
  // In so low a window the phone field is out of view when the button at the end is tapped, so the
  // check below proves that the form scrolls to its first mistake.
  await page.setViewportSize({ width: 390, height: 480 });
  await openSignIn(page);
  await page.getByText('立即注册').click();
  await submit(page, '注册');
  await expect(page.getByRole('alert')).toHaveText('手机格式错误');
  await expect(phoneField(page).last()).toBeInViewport();
  await submit(page, '返回');
  // The sign-in form also has a field for the phone number, so the registration form must have gone first.
  await expect(page.getByPlaceholder('请再次输入密码')).toHaveCount(0);

  let sent = 0;
  let answer = () => {};
  // The promise runs its function at once, so answer already lets the held calls go on when the
  // route is set up. Until it is called, the sign-in stays under way.
  const isAnswered = new Promise<void>(resolve => (answer = resolve));
  await page.route(/\/mobileLogin$/, async route => {
    // Only a POST counts, since the browser may send an OPTIONS request ahead of it.
    if (route.request().method() === 'POST') sent++;
    await isAnswered;
    await route.continue();
  });
  await signIn(page);
  // After this pause the button would take a tap again, so only the call that is still under way
  // can keep Enter from sending the form a second time.
  await rest(page);
  await page.getByPlaceholder('请输入密码').press('Enter');
  answer();
  await expectSignedIn(page);
  expect(sent).toBe(1);
});

test('a new member forgets the password and sets another', async ({ page }) => {
  // 139 and the last eight digits of the time in milliseconds make eleven digits. They come round
  // again after 100,000,000 ms, which is nearly 28 hours.
  const mobile = `139${String(Date.now()).slice(-8)}`;
  await openSignIn(page);
  await page.getByText('立即注册').click();
  await register(page, mobile, 'first1');

  // Only the stored token goes; the open page doesn't notice. openSignIn then loads the app anew,
  // which starts as a guest but still knows the phone number, so none is filled in for the code.
  await signOut(page);
  await openSignIn(page);
  await page.getByText('忘记密码').click();
  await page.getByRole('button', { name: '获取验证码' }).click();
  await said(page, '发送验证码成功');
  await page.keyboard.type('123456');
  await submit(page, '下一步');
  // The form takes 'second-2' and 'second2' as the same password, and the latter signs in below,
  // so the dash must be dropped from what is entered.
  await page.getByPlaceholder('请输入新密码（6到16位）').fill('second-2');
  await page.getByPlaceholder('请再输入一次新密码').fill('second2');
  await submit(page, '确认修改');

  await expect(page.getByRole('heading', { name: '密码登录' })).toBeVisible();
  await expect(page.getByPlaceholder('请输入手机号')).toHaveValue(mobile);
  await page.getByPlaceholder('请输入密码').fill('second2');
  await submit(page, '登录');
  await expectSignedIn(page);
});

test('a number of Hong Kong has eight digits, to register and to sign in', async ({ page }) => {
  const mobile = String(Date.now()).slice(-8);
  await openSignIn(page);
  await page.getByText('立即注册').click();
  await page.getByRole('button', { name: '+86' }).last().click();
  await page.getByText('中国香港').click();
  await register(page, mobile, 'abc123');

  await signOut(page);
  await openSignIn(page);
  // The area code is remembered along with the number, so the password is all that is left to fill
  // in.
  await expect(page.getByRole('button', { name: '+852' })).toBeVisible();
  await page.getByPlaceholder('请输入密码').fill('abc123');
  await submit(page, '登录');
  await expectSignedIn(page);
});

test('a member chooses a name and an inviter, once and for all, and signs out', async ({ page }) => {
  const name = `彩友${String(Date.now()).slice(-8)}`;
  await openSignIn(page);
  await page.getByText('立即注册').click();
  await register(page, `137${String(Date.now()).slice(-8)}`, 'abc123');
  await page.getByRole('tab', { name: '我的' }).click();
  await page.getByRole('button', { name: '设置', exact: true }).click();

  await page.getByRole('button', { name: '我的昵称' }).click();
  // Another member has this name, the one whom code 88002 finds below, so saving must fail first.
  await page.getByPlaceholder('请输入昵称').fill('老船长说码');
  await submit(page, '保存');
  await said(page, '昵称已被使用');
  await page.getByPlaceholder('请输入昵称').fill(name);
  await page.waitForTimeout(3000);
  await submit(page, '保存');
  await expect(page.getByRole('button', { name: '我的昵称' })).toContainText(name);

  await page.getByRole('button', { name: '我的邀请人' }).click();
  await page.getByPlaceholder('请输入邀请码').fill('88001');
  await submit(page, '搜索');
  await expect(page.getByText('晨光阿星')).toBeVisible();
  // A changed code may belong to another inviter, so the app shows that person before the member confirms.
  await page.getByPlaceholder('请输入邀请码').fill('88002');
  // With the code changed from 88001 to 88002, this first tap only looks up the new person. The
  // second tap, after the pause, binds the inviter.
  await submit(page, '确认添加');
  await expect(page.getByText('老船长说码')).toBeVisible();
  await rest(page);
  await submit(page, '确认添加');
  await expect(page.getByText('你已成功绑定邀请人 老船长说码')).toBeVisible();
  await submit(page, '确定');
  // The screen must have gone before the next step, or the last '返回' could still be its button
  // instead of that of the settings.
  await expect(page.getByRole('heading', { name: '我的邀请人' })).toHaveCount(0);

  await submit(page, '返回');
  await expect(page.getByText('更换头像')).toHaveCount(0);
  await expect(page.getByText(name)).toBeVisible();
  await page.getByRole('button', { name: '设置', exact: true }).click();
  await submit(page, '退出登录');
  await submit(page, '确定退出');
  await expect(page.getByRole('button', { name: '立即登录/注册' })).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('accessToken'))).toBeNull();
});

test('the invite card shows the own link as a QR code and saves its picture', async ({ page }) => {
  await openApp(page);
  await page.getByRole('tab', { name: '我的' }).click();
  // Guests are asked to sign in first.
  await page.getByRole('button', { name: '我的粉丝' }).click();
  await signIn(page);

  await page.getByRole('button', { name: '我的二维码' }).click();
  await expect(page.getByRole('img', { name: /^https?:\/\/.+\?inviter=88001$/ }).locator('svg')).toBeVisible();
  // The wait has to begin before the tap, or a quick download would be missed.
  const download = page.waitForEvent('download');
  await submit(page, '保存本地');
  expect((await download).suggestedFilename()).toMatch(/^profile_qrcode_\d+\.png$/);
  await said(page, '保存成功');
});

test('a session comes back, also when its service answers late', async ({ page }) => {
  await openSignIn(page);
  await signIn(page);
  await expectSignedIn(page);

  await page.route(/\/user\/self/, route => route.abort());
  // Waiting for the failed call proves that the app has tried to load the user and missed, before
  // the test looks for the guest's button. Once the route is lifted, the member must appear
  // without another tap or reload.
  const missed = page.waitForEvent('requestfailed', request => request.url().endsWith('/user/self'));
  await openApp(page);
  await missed;
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByRole('button', { name: '立即登录/注册' })).toBeVisible();
  await page.unrouteAll();
  await expect(page.getByText('晨光阿星')).toBeVisible();
});

/**
 * The answer of a service to a session that has ended. The tests below give it in place of a real
 * answer, with a header that lets the page read it from another origin.
 */
const ended = { success: false, errCode: '10033', errMessage: '登录已过期，请重新登录' };

test('whoever is signed out while using the app is led back, and finds everything filled', async ({ page }) => {
  await openAppAs(page);
  await page.getByRole('tab', { name: '我的' }).click();
  await expect(page.getByText('邀请码:')).toBeVisible();
  await page.route(/relationship\/other-list$/, route =>
    route.fulfill({ json: ended, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  await page.getByRole('button', { name: '我的关注' }).click();
  await expect(page.getByText(ended.errMessage).first()).toBeVisible();

  // The real service must answer again before the member signs in, as the list is expected to fill
  // without being opened anew.
  await page.unroute(/relationship\/other-list$/);
  await page.getByRole('button', { name: '登录', exact: true }).click();
  await expect(phoneField(page)).toBeVisible();
  await signIn(page);
  await expect(page.getByTestId('person').first()).toBeVisible();
});

test('a form of the own account keeps its words until its owner has signed in again, and begins anew for anybody else', async ({
  page,
}) => {
  await openAppAs(page);
  await openScreen(page, 'ModifyUserIntroduction');
  const words = page.getByRole('textbox');
  await words.fill('写到一半');
  await page.route(/updateMemo$/, route =>
    route.fulfill({ json: ended, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  // The owner comes back first and finds the unsaved words. Then the save fails again and another
  // member signs in, who must see their own introduction instead.
  for (const [phone, left] of [
    ['13800138000', '写到一半'],
    ['13800131002', '三十年老彩民，只讲走势，不讲玄学。'],
  ] as const) {
    const wayIn = page.getByRole('button', { name: '登录', exact: true });
    await tapUntil(page.getByRole('button', { name: '保存' }), () => wayIn.isVisible());
    await wayIn.click();
    await expect(phoneField(page)).toBeVisible();
    await signIn(page, phone);
    await expect(phoneField(page)).toBeHidden();
    await expect(words).toHaveValue(left);
  }
});

test('what a member has begun to write waits for them while somebody else uses the form', async ({ page }) => {
  await openAppAs(page);
  await openScreen(page, 'PublishDiagram', { issueId: 'any' });
  await page.route(/replyPost$/, route =>
    route.fulfill({ json: ended, headers: { 'Access-Control-Allow-Origin': '*' } }),
  );
  const words = page.getByRole('textbox', { name: '图解内容' });
  await words.fill('船头正对着水边');
  // The other way round: somebody else signs in first and finds the form empty, then the owner
  // returns to the draft.
  for (const [phone, left] of [
    ['13800131002', ''],
    ['13800138000', '船头正对着水边'],
  ] as const) {
    await tapUntil(page.getByRole('button', { name: '发布', exact: true }), () => phoneField(page).isVisible());
    await signIn(page, phone);
    await expect(phoneField(page)).toBeHidden();
    await expect(words).toHaveValue(left);
    // In the first round these are the other member's words. The second round shows that they
    // haven't replaced the owner's draft.
    await words.fill('说别的');
  }
});
