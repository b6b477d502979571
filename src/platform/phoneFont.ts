/**
 * A desktop without any of the usual fonts draws digits and Latin letters a fifth wider than a phone does, and texts run
 * into each other. Its Chinese font has letters of the right width: they stand in for the last of the usual ones. The
 * overrides keep the lines as high as on the phone.
 */
const face = (weights: string, ending = '') => `@font-face {
  font-family: Helvetica;
  font-weight: ${weights};
  src: local("Noto Sans SC${ending}"), local("Noto Sans CJK SC${ending}");
  unicode-range: U+20-7E;
  ascent-override: 93%;
  descent-override: 24%;
  line-gap-override: 0%;
}`;

const sheet = document.createElement('style');
sheet.textContent = face('100 500') + face('600 900', ' Bold');
document.head.append(sheet);

export {};
