const PNG = 0x8950;
const JPEG = 0xffd8;
/** The sections of a JPEG that begin a frame and tell its size. */
const isFrame = (mark: number) => mark >= 0xffc0 && mark <= 0xffcf && ![0xffc4, 0xffc8, 0xffcc].includes(mark);

/**
 * How high a picture is for its width, read from the first bytes of its data address, so that a list can make room
 * before the picture is drawn. Nothing for other formats than JPEG and PNG.
 */
export function pictureShape(address: string) {
  const data = address.indexOf(';base64,') + 8;
  if (data < 8) return undefined;

  /** Four characters stand for three bytes, so a number is read without the rest. */
  const numberAt = (offset: number) => {
    const group = Math.floor(offset / 3);
    const bytes = atob(address.slice(data + 4 * group, data + 4 * group + 8));
    const place = offset - 3 * group;
    return bytes.charCodeAt(place) * 256 + bytes.charCodeAt(place + 1);
  };

  const format = numberAt(0);
  if (format === PNG) return numberAt(22) / numberAt(18);
  if (format !== JPEG) return undefined;
  let section = 2;
  while (numberAt(section) > 0xff00) {
    if (isFrame(numberAt(section))) return numberAt(section + 5) / numberAt(section + 7);
    section += 2 + numberAt(section + 2);
  }
  return undefined;
}
