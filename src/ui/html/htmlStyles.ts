import { calculateResponsiveWidth } from '../sizing';

const bare = { margin: 0, padding: 0, listStyleType: 'none' } as const;
const line = { margin: 0, paddingLeft: 0, paddingVertical: calculateResponsiveWidth(2) };
const row = { ...line, flexDirection: 'row', alignItems: 'center' } as const;
const item = { ...line, listStyleType: 'none' } as const;

/** How post bodies are laid out: lists without bullets, each paragraph a row. */
export const HTML_STYLE_CHANG = { ul: bare, li: item, ol: item, p: row };
export const HTML_STYLE_CHANG_LOTTERY = { ...HTML_STYLE_CHANG, div: row };
