/**
 * A desktop without any of the usual fonts draws digits and Latin letters a fifth wider than a phone does, and texts run
 * into each other. Its Chinese font has letters of the right width: they stand in for the last of the usual ones. The
 * overrides keep the lines as high as on the phone.
 */
const LATIN = `
  unicode-range: U+20-7E;
  ascent-override: 93%;
  descent-override: 24%;
  line-gap-override: 0%;`;

/** Without a font for them, the browser would search all it has for each new character, in the middle of scrolling. */
const CHINESE = `
  unicode-range: U+3000-303F, U+3400-9FFF, U+F900-FAFF, U+FF00-FFEF;`;

const face = (range: string, weights: string, ending = '') => `@font-face {
  font-family: Helvetica;
  font-weight: ${weights};
  src: local("Noto Sans CJK SC${ending}"), local("Noto Sans SC${ending}");${range}
}`;

const sheet = document.createElement('style');
sheet.textContent = [LATIN, CHINESE].map(range => face(range, '100 500') + face(range, '600 900', ' Bold')).join('');
document.head.append(sheet);

// Loads the fonts early, while the browser is idle. Not every browser can tell when that is.
if ('requestIdleCallback' in window) {
  requestIdleCallback(() => {
    for (const weight of [400, 700]) void document.fonts.load(`${weight} 1em Helvetica`, '1中');
  });
}

export {};
