import { pause } from '@/lib/times';
import { userAgentHeader } from '@/platform/device';
import { riskModule } from '@/platform/riskControl';

import { http, RequestError } from './http';
import { BASE_URL_IPINFO } from './settings';
import { load, save } from './storage';

const TIMEOUT = 15000;
const JSON_HEADERS = { 'Content-Type': 'application/json', Accept: 'application/json' };

/** Milliseconds after which callers get the last known answer, or an empty text. */
const LONGEST_WAIT = 3000;

/** The request that is under way, shared by all callers, and the moment at which they stop waiting for it. */
let question: { answer: Promise<string>; patience: Promise<void> } | undefined;

/** Where the user's requests come from, in the form that writes carry as `ipInfo`; the last known, or "", if need be. */
export async function fetchIpData(): Promise<string> {
  question ??= { answer: askAndKeep().finally(() => (question = undefined)), patience: pause(LONGEST_WAIT) };
  const { answer, patience } = question;
  const lastKnown = await load('ipInfo');
  return (await Promise.race([answer, patience])) || lastKnown || '';
}

/** Keeps the answer even if it comes after the callers have stopped waiting. */
async function askAndKeep() {
  const information = await askIpService();
  if (!information || typeof information !== 'object' || Object.keys(information).length === 0) return '';
  const text = JSON.stringify(information);
  const sentForm = inBase64(text);
  await Promise.all([save('ipInfoDict', text), save('ipInfo', sentForm)]);
  return sentForm;
}

async function askIpService() {
  try {
    const headers = { ...JSON_HEADERS, ...(await userAgentHeader()) };
    // An error record below 500 counts as an answer too.
    return await http(`${BASE_URL_IPINFO}/`, {
      headers,
      timeout: TIMEOUT,
      accepts: status => status >= 200 && status < 500,
    });
  } catch (error) {
    // A service that hangs would only hang again.
    if (error instanceof RequestError && error.code === 'timeout') return undefined;
    return http(BASE_URL_IPINFO, { headers: JSON_HEADERS, timeout: TIMEOUT }).catch(error =>
      console.warn('❌ Fetch 也失败了:', error),
    );
  }
}

function inBase64(text: string) {
  try {
    return btoa(text);
  } catch (error) {
    // Characters beyond one byte, such as a Chinese place name.
    console.error('Base64 编码失败:', error);
    return text;
  }
}

const RISK_TIMEOUT = 10000;

/** A new token of the risk-control SDK, or "". Every request waits for it, so an SDK that never answers is given up. */
export async function getFreshRiskToken(): Promise<string> {
  if (!riskModule) return '';
  const late = new Promise<null>(resolve => setTimeout(() => resolve(null), RISK_TIMEOUT));
  try {
    return (await Promise.race([riskModule.getToken(), late])) || '';
  } catch (error) {
    console.warn('易盾 getToken 失敗:', error);
    return '';
  }
}

/** The SDK's first token takes long: ask for it before anybody waits. */
export const warmUpRiskToken = () => void getFreshRiskToken();
