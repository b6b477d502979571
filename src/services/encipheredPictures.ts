/**
 * Pictures that come as encrypted text. Their path contains the id of the key and the wanted size. The latest ones are
 * kept, so that a list shows them at once when the user comes back.
 */
import { ApiRouteManager, hostUrl } from './ApiRouteManager';
import { giveBack, lastingAddress, type ReadPicture, readPictureAside } from './readPictureAside';
import { AES_KEY_ID, AES_KEY_TEXT, ENCRYPT_IMAGE_HOST } from './settings';

const KEPT = 150;
const USUAL_WIDTH = 187;

/** A width of -1 asks for the picture as wide as it is, none for the usual width. */
type Wanted = { path: string; encrypt?: boolean; width?: number; height?: number };
type Picture = { request: Promise<ReadPicture>; answer?: ReadPicture };

/** By path; the picture that was used last stands at the end. */
const pictures = new Map<string, Picture>();

let imageHost = ENCRYPT_IMAGE_HOST;

export function setDynamicEncryptImageHost(host: string) {
  if (host) imageHost = hostUrl(host).replace(/\/?$/, '/');
}

export function createPath({ path, encrypt = false, width = 0, height = 0 }: Wanted) {
  const size = `${width === -1 ? 0 : width || USUAL_WIDTH}x${height}`;
  return path.replace(/^\/?/, slash => `${slash}msecret-${encrypt ? AES_KEY_ID : 0}-${size}-`);
}

/**
 * The picture as a source for a picture view. Any failure rejects. The source stays valid for ever, which costs a
 * browser memory and time; with `whileKept` it is valid only until the picture is no longer kept.
 */
export async function getEncryptImage({ whileKept = false, ...wanted }: Wanted & { whileKept?: boolean }) {
  const path = pathOf(wanted);
  const picture = pictures.get(path) ?? request(path, wanted.encrypt);
  keep(path, picture);
  const { address } = await picture.request;
  return whileKept ? address : lastingAddress(address);
}

/** A picture that is in memory already, without waiting. Call it for each view: its address may end. */
export function keptPicture(wanted: Wanted) {
  const path = pathOf(wanted);
  const picture = pictures.get(path);
  if (picture) keep(path, picture);
  return picture?.answer;
}

/** The largest size of a stored picture that is in memory, to show until a sharper one is there. */
export function keptInAnySize(path: string) {
  const ending = `-${path.replace(/^\//, '')}`;
  const widthOf = (key: string) => Number(/^\/msecret-\d+-(\d+)x/.exec(key)?.[1]);
  return [...pictures]
    .filter(([key, { answer }]) => answer && key.endsWith(ending))
    .sort(([a], [b]) => widthOf(b) - widthOf(a))[0]?.[1].answer;
}

const pathOf = (wanted: Wanted) => createPath(wanted).replace(/^\/?/, '/');

function keep(path: string, picture: Picture) {
  pictures.delete(path);
  pictures.set(path, picture);
  for (const [oldestPath, oldest] of pictures) {
    if (pictures.size <= KEPT) break;
    pictures.delete(oldestPath);
    oldest.request.then(
      ({ address }) => giveBack(address),
      () => {},
    );
  }
}

function request(path: string, encrypt?: boolean) {
  const answer = readTwice(path, encrypt ? AES_KEY_TEXT : undefined);
  const picture: Picture = { request: answer };
  answer.then(
    value => void (picture.answer = value),
    error => {
      console.warn('A picture is missing:', path, error);
      // The next call starts a new request.
      if (pictures.get(path) === picture) pictures.delete(path);
    },
  );
  return picture;
}

async function readTwice(path: string, key?: string) {
  const host = imageHost;
  return readFrom(host, path, key).catch(() => readFrom(host, path, key));
}

/** When the host fails, all pictures move to the fastest one. */
async function readFrom(host: string, path: string, key?: string) {
  const sentAt = performance.now();
  try {
    return await readPictureAside(host + path, key);
  } catch (failure) {
    const fastest = await ApiRouteManager.getInstance().selectFastestMsecretRoute(sentAt);
    if (!fastest || fastest === host) throw failure;
    setDynamicEncryptImageHost(fastest);
    return readPictureAside(fastest + path, key).catch(() => {
      throw failure;
    });
  }
}
