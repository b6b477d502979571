/**
 * A plain table of countries, searched by its rows. The code is text without a plus sign and is no
 * unique key: a search from the top for "1" stops at 美国 and doesn't reach 加拿大, though the phone
 * length of 10 is the same for both.
 */
type CountryRow = { code: string; name: string; phoneLength: number };

/** Calling codes, with the digits of a phone number there. Two countries share "1". */
export const countryList: CountryRow[] = [
  { code: '86', name: '中国', phoneLength: 11 },
  { code: '852', name: '中国香港', phoneLength: 8 },
  { code: '853', name: '中国澳门', phoneLength: 8 },
  { code: '886', name: '中国台湾', phoneLength: 9 },
  { code: '84', name: '越南', phoneLength: 9 },
  { code: '63', name: '菲律宾', phoneLength: 10 },
  { code: '81', name: '日本', phoneLength: 10 },
  { code: '65', name: '新加坡', phoneLength: 8 },
  { code: '60', name: '马来西亚', phoneLength: 9 },
  { code: '66', name: '泰国', phoneLength: 9 },
  { code: '82', name: '韩国', phoneLength: 10 },
  { code: '61', name: '澳大利亚', phoneLength: 9 },
  { code: '64', name: '新西兰', phoneLength: 9 },
  { code: '44', name: '英国', phoneLength: 10 },
  { code: '1', name: '美国', phoneLength: 10 },
  { code: '1', name: '加拿大', phoneLength: 10 },
];
