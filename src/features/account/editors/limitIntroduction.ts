export const INTRODUCTION_LENGTH = 100;
const LINES = 5;

/** As much of an introduction as fits. An emoji at the end stays whole or goes. */
export const limitIntroduction = (text: string) =>
  text
    .split('\n')
    .slice(0, LINES)
    .join('\n')
    .slice(0, INTRODUCTION_LENGTH)
    .replace(/[\uD800-\uDBFF]$/, '');
