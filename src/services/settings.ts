/**
 * Where the app's services are. The addresses are build settings (see .env); two of them change while the app runs:
 * the business host, and the customer-service page that the site names.
 * Each setting must be read by its full name: the compiler replaces the whole expression by its value.
 */
import Constants from 'expo-constants';

import { siteIdentity } from './siteIdentity';

const setting = (value: string | undefined) => value ?? '';

const config = {
  DOMAIN_URL: setting(process.env.EXPO_PUBLIC_DOMAIN_URL),
  IPINFO_URL: setting(process.env.EXPO_PUBLIC_IPINFO_URL),
  VCHAT_URL: setting(process.env.EXPO_PUBLIC_VCHAT_URL),
  BIZ_CLIENT_URL: setting(process.env.EXPO_PUBLIC_BIZ_CLIENT_URL),
  KV_URL: setting(process.env.EXPO_PUBLIC_KV_URL),
  LOTTERY_KV_URL: setting(process.env.EXPO_PUBLIC_LOTTERY_KV_URL),
  CID_URL: setting(process.env.EXPO_PUBLIC_CID_URL),
  UPLOAD_URL: setting(process.env.EXPO_PUBLIC_UPLOAD_URL),
  WEB_URL: setting(process.env.EXPO_PUBLIC_WEB_URL),
  IMAGE_HOST: setting(process.env.EXPO_PUBLIC_IMAGE_HOST),
  /** May carry its own scheme; without one, "wss://" stands in front. */
  WS_URL: setting(process.env.EXPO_PUBLIC_WS_URL),
};

export const BASE_URL_DOMAIN = config.DOMAIN_URL;
export const BASE_URL_IPINFO = config.IPINFO_URL;
export const BASE_URL_VCHAT = config.VCHAT_URL;
export const BASE_URL_WS = config.WS_URL;
export const KV_URL = config.KV_URL;
export const BASE_LOTTERY_KV_URL = config.LOTTERY_KV_URL;
export const GET_CID_URL = config.CID_URL;
export const BASE_UPLOAD_URL = config.UPLOAD_URL;
export const WEB_URL = config.WEB_URL;
export const ImageHOST = config.IMAGE_HOST;

/** Enciphered pictures: the first host, the key's id in their paths, and the key. */
export const ENCRYPT_IMAGE_HOST = setting(process.env.EXPO_PUBLIC_ENCRYPT_IMAGE_HOST);
export const AES_KEY_ID = setting(process.env.EXPO_PUBLIC_AES_KEY);
export const AES_KEY_TEXT = setting(process.env.EXPO_PUBLIC_AES_KEY_TEXT);

export const BACKUP_DOMAINS = setting(process.env.EXPO_PUBLIC_BACKUP_DOMAINS).split(',').filter(Boolean);
export const PLACEHOLDER_PICTURE = setting(process.env.EXPO_PUBLIC_PLACEHOLDER_PICTURE);
export const LIVE_STREAM_URL = setting(process.env.EXPO_PUBLIC_LIVE_STREAM_URL);

/** 2 stands for production; anything else marks a build for trying out. */
export const envType = 2;

/** The version that the About screen shows: the one in package.json. */
export const HOT_UPDATE_VERSION = Constants.expoConfig?.version ?? '';

/** Host and port of the app's own web pages. */
export const WEB_DOMAIN = hostOf(WEB_URL);
export const STATISTICURL = `${WEB_URL}/statistic/sio`;
export const CONSULTATIONURL = `${WEB_URL}/consultation`;
export const AIFORMULAURL = `${WEB_URL}/statistic/formula`;
export const TOOLBOXURL = `${WEB_URL}/toolbox`;
export const EXPERTHELP = `${WEB_URL}/expert/help`;
/** Another site with formulas. Kept for later: nothing in the app opens it yet. */
export const FORMULAURL = setting(process.env.EXPO_PUBLIC_FORMULA_URL);

const agreementHost = setting(process.env.EXPO_PUBLIC_AGREEMENT_HOST);
export const SERVER_AGREEMENT = `${agreementHost}/user-agreement`;
export const PRIVACY_POLICY = `${agreementHost}/privacy-policy`;

let businessUrl = config.BIZ_CLIENT_URL;
let customerServiceUrl = setting(process.env.EXPO_PUBLIC_CUSTOMER_SERVICE_URL);

export const getCurrentBaseUrl = () => businessUrl;

export function setDynamicBaseUrl(url: string) {
  businessUrl = url;
}

export const getPkServiceUrl = () => customerServiceUrl;

/** Takes a whole address or only a host. An empty value changes nothing. */
export function setPkServiceUrl(value?: string) {
  if (value) customerServiceUrl = /^https?:\/\//.test(value) ? value : `https://${value}/`;
}

const withSiteId = (base: string, siteId: string, path: string) =>
  `${base}/${siteId}${path.startsWith('/') ? '' : '/'}${path}`;

/** The services by what their addresses contain; the first that fits counts. Two of them keep their data by site. */
const services = [
  { name: 'BIZ_CLIENT', needsManageSiteId: true, marks: ['/biz-client', hostOf(config.BIZ_CLIENT_URL)] },
  { name: 'KV', needsManageSiteId: true, marks: [hostOf(config.KV_URL)] },
  { name: 'VCHAT', needsManageSiteId: false, marks: [hostOf(config.VCHAT_URL).split(':')[0]] },
  { name: 'LOTTERY_KV', needsManageSiteId: false, marks: [hostOf(config.LOTTERY_KV_URL)] },
  { name: 'UPLOAD', needsManageSiteId: false, marks: [hostOf(config.UPLOAD_URL)] },
];

export function getUrlConfig(url: string) {
  const service = services.find(({ marks }) => marks.some(mark => mark && url.includes(mark)));
  return service ?? { name: 'DEFAULT', needsManageSiteId: false };
}

/** An address of a service; the site id stands in it where the service keeps its data by site. */
export function buildApiUrl(base: string, path: string) {
  const siteId = siteIdentity.manageSiteId;
  return siteId && getUrlConfig(base).needsManageSiteId ? withSiteId(base, siteId, path) : base + path;
}

function hostOf(url: string) {
  return url.replace(/^https?:\/\//, '').split('/')[0] ?? '';
}

// Kept for later: nothing in the app uses what follows yet.

export type EnvConfig = typeof config;
export const getCurrentConfig = (): EnvConfig => config;
