import { makeAutoObservable, runInAction } from 'mobx';

import { emitEvent } from '@/lib/events';
import type { ApiReply, LoginResult, Outcome, RequestCallback, UserInfo } from '@/lib/records';
import { shared } from '@/lib/shared';
import { isEmptyStr } from '@/lib/texts';
import * as account from '@/services/accountCalls';
import { ask, attempt, connectSession, endsSession } from '@/services/client';
import { RequestError } from '@/services/http';
import { clearUseInfo, load, save } from '@/services/storage';
import { Loading } from '@/ui/overlays/Loading';

import { type AccountCallback, accountStep, accountSteps, withIp } from './accountSteps';
import { markCalls } from './markCalls';

/** Who is using the app: the session, how it begins and ends, and the user's own record. */
class Session {
  isLogin = false;
  /** The service has ended the session. The user hasn't chosen to sign out. */
  isExpired = false;
  userId = '';
  /** Whose session that was. */
  private expiredUserId = '';
  userInfo: UserInfo = {};
  /** How the chat services know a guest. */
  anonymousToken = '';
  anonymousUserId = '';
  lastUsedPhone = '';
  lastUsedCountryCode = '86';
  /**
   * Counts sign-ins, sign-outs, edits and payments. A user record that was requested before one of them is outdated.
   */
  private changes = 0;

  constructor() {
    makeAutoObservable<Session, 'changes' | 'becomeGuest'>(
      this,
      { changes: false, becomeGuest: false, restore: false },
      { autoBind: true },
    );
    connectSession({ isLogin: () => this.isLogin, anonymousToken: () => this.anonymousToken, end: this.expire });
    void this.loadLastUsedPhoneData();
  }

  /** The services name the stars in three ways. */
  get stars() {
    const { starBalance, stars, star } = this.userInfo;
    return starBalance ?? stars ?? star ?? 0;
  }

  get points() {
    const { score, integral } = this.userInfo;
    return score ?? integral ?? 0;
  }

  get nickname() {
    return this.userInfo.nickname || this.userInfo.name || '';
  }

  /** The code by which the user invites others. */
  get inviteCode() {
    const { myPromotionCodeList: codes } = this.userInfo;
    return (Array.isArray(codes) && codes[0]) || '';
  }

  /** The user whose lists and drafts the app holds. After an expired session they are kept for that user. */
  get writer() {
    return this.isExpired ? this.expiredUserId : this.userId;
  }

  setUserId(id = '') {
    this.userId = id;
  }

  setUserInfo(record?: UserInfo | null) {
    this.userInfo = record ?? {};
  }

  /** What a payment or a balance call has told of the user's points and stars. */
  setBalance(balance: Pick<UserInfo, 'score' | 'starBalance'>) {
    this.changes++;
    this.userInfo = { ...this.userInfo, ...balance };
  }

  logIn() {
    this.changes++;
    this.isLogin = true;
    this.isExpired = false;
  }

  logOut() {
    this.changes++;
    this.isLogin = false;
    this.userId = '';
    this.userInfo = {};
    clearUseInfo();
  }

  expire() {
    this.expiredUserId = this.userId;
    this.logOut();
    this.isExpired = true;
  }

  setAnonymousToken(token: string) {
    this.anonymousToken = token;
  }

  setAnonymousUserId(id: string) {
    this.anonymousUserId = id;
  }

  async saveLastUsedPhone(phone: string, countryCode: string) {
    this.lastUsedPhone = phone;
    this.lastUsedCountryCode = countryCode;
    await save('lastUsedPhone', phone);
    await save('lastUsedCountryCode', countryCode);
  }

  async loadLastUsedPhoneData() {
    const [phone, countryCode] = [await load('lastUsedPhone'), await load('lastUsedCountryCode')];
    runInAction(() => {
      this.lastUsedPhone = phone ?? this.lastUsedPhone;
      this.lastUsedCountryCode = countryCode ?? this.lastUsedCountryCode;
    });
  }

  getLastUsedPhone() {
    return { phone: this.lastUsedPhone, countryCode: this.lastUsedCountryCode };
  }

  mobileLoginVerify(token: string, authCode: string, done?: AccountCallback) {
    return this.signIn(
      withIp(ipInfo => account.mobileLoginVerify(token, authCode, ipInfo)),
      done,
    );
  }

  mobileLoginPassword(countryCode: string, mobile: string, password: string, done?: AccountCallback) {
    return this.signIn(
      withIp(ipInfo => account.mobileLoginPassword(countryCode, mobile, password, ipInfo)),
      done,
      () => void this.saveLastUsedPhone(mobile, countryCode),
    );
  }

  /** Any answer signs the user out, even an error. Without an answer the session stays as it is. */
  async logoutAction(done?: (ok: boolean) => void) {
    const isHeard = wasHeard(await ask('loginoutAction'));
    if (isHeard) this.logOut();
    done?.(isHeard);
  }

  register(
    token: string,
    authCode: string,
    password: string,
    nickname: string,
    regPromotionCode: string,
    done?: AccountCallback<LoginResult>,
  ) {
    return accountStep(
      withIp(ipInfo => account.registerAccount(token, authCode, password, nickname, regPromotionCode, ipInfo)),
      done,
      result => this.begin(result),
    );
  }

  updatePassword(oldPassword: string, newPassword: string, done?: AccountCallback) {
    return accountStep(() => account.updatePwd(this.userId, oldPassword, newPassword), done);
  }

  /** Loads the user's record. That also restores the session of an earlier start, and then tells all listeners. */
  async requestInfo(done?: RequestCallback<UserInfo>) {
    const changes = this.changes;
    const outcome = await ask('useinfoAction');
    const current = changes === this.changes;
    if (outcome.ok && outcome.data && current) {
      const record = outcome.data;
      const isBack = !this.isLogin;
      runInAction(() => {
        this.userInfo = record;
        this.userId = record.userId ?? '';
        this.isLogin = true;
        this.isExpired = false;
      });
      if (isBack) emitEvent('loginStatusChanges');
      done?.(true, record);
      return outcome;
    }
    // Otherwise a guest would keep sending a token that has expired.
    if (!outcome.ok && current && !this.isLogin && endsSession(outcome.failure as ApiReply)) this.expire();
    done?.(false, {});
    return outcome;
  }

  /** Restores the session of an earlier start. Returns false if the service hasn't answered. */
  readonly restore = shared(async () => {
    if (this.isLogin || !(await load('accessToken'))) return true;
    const outcome = await this.requestInfo();
    return outcome.ok || outcome.answered;
  });

  /** Sends a change of the user's own record, and keeps the record as the service answers it. */
  async changeInfo(send: () => Promise<ApiReply<UserInfo>>) {
    const { userId } = this;
    const outcome = await attempt(send());
    // The user may have signed out, or another one in, while the answer was on its way.
    if (outcome.ok && outcome.data && userId === this.userId) {
      this.changes++;
      this.setUserInfo(outcome.data);
    }
    return outcome;
  }

  async getAnonymousTokenAction(done?: (ok: boolean) => void) {
    const isGuest = await this.becomeGuest();
    done?.(isGuest);
    return isGuest;
  }

  /** All callers share one identity: a room that was joined as one guest doesn't work for another. */
  private readonly becomeGuest = shared(async () => {
    const outcome = await ask('getAnonymousTokenRequest');
    const guest = outcome.ok ? outcome.data : undefined;
    if (guest) {
      this.setAnonymousToken(guest.token);
      this.setAnonymousUserId(guest.userId);
    }
    return !!guest;
  });

  /** Asks whether Discover has something newer than the last visit; the answer goes out as an event. */
  async hasNewFindRequest(gameType?: number) {
    const lastVisit = await load('hasNewFindTime');
    const body = isEmptyStr(lastVisit) ? { gameType } : { startTime: lastVisit, gameType };
    const outcome = await ask('hasNewFindRequest', body);
    // The user has opened Discover meanwhile.
    if ((await load('hasNewFindTime')) !== lastVisit) return;
    if (outcome.ok) emitEvent('hasNewFindRequest', { hasNewFind: outcome.data });
    else if (outcome.answered) emitEvent('hasNewFindRequest', { hasNewFind: false });
  }

  private async signIn(send: () => Promise<ApiReply<LoginResult>>, done?: AccountCallback, onSuccess?: () => void) {
    const { outcome, begun } = await Loading.during(undefined, async () => {
      const answer = await attempt(send());
      return { outcome: answer, begun: answer.ok && (await this.begin(answer.data)) };
    });
    // From here on the screen may show a layer of its own.
    if (begun) onSuccess?.();
    if (!outcome.ok && outcome.answered) this.logOut();
    if (begun) done?.(true, {});
    else if (!outcome.ok) done?.(false, outcome.failure);
    return outcome;
  }

  /** The tokens are kept before the session begins, or its first requests would go out as a guest's. */
  private async begin(result?: LoginResult) {
    if (!result?.accessToken) return false;
    // Requests of the earlier session must not remove the new tokens.
    this.changes++;
    await save('accessToken', result.accessToken);
    await save('refreshToken', result.refreshToken ?? '');
    runInAction(() => {
      this.setUserId(result.userId);
      this.setUserInfo(result.userInfo);
      this.logIn();
    });
    return true;
  }
}

/** Whether any answer came. */
const wasHeard = (outcome: Outcome<unknown>) =>
  outcome.ok || outcome.answered || (outcome.failure instanceof RequestError && outcome.failure.code === 'status');

export const UserStore = Object.assign(new Session(), accountSteps, markCalls);
