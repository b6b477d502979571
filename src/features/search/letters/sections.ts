import type { LetterSection } from '@/lib/records';

/** The letters under which newspapers stand. "#" is for those that have not come out lately. */
export const FIXED_ALPHABET_ORDER = [...'ABCDEFGHJKLMNPQRSTWXYZ#'];

/** Other letters follow the fixed ones, and "#" follows all. */
function byLetter(a: string, b: string) {
  const [first, second] = [a, b].map(letter => {
    const place = FIXED_ALPHABET_ORDER.indexOf(letter);
    return letter === '#' ? Infinity : place < 0 ? FIXED_ALPHABET_ORDER.length : place;
  }) as [number, number];
  return first - second || a.localeCompare(b);
}

/**
 * The service's letters in their order. A newspaper that has not come out lately stands under its letter and under "#";
 * of those whose letter the service doesn't know ("?") only they are listed.
 */
export function processNewspaperData(groups: LetterSection[]): LetterSection[] {
  const late = groups.flatMap(({ data }) => data.filter(({ latestIssue }) => latestIssue === false));
  const unnamed = groups.flatMap(({ title, data }) => (title === '#' ? data : []));
  const letters = groups.filter(({ title }) => title !== '#' && title !== '?');
  return [...letters, { title: '#', data: [...new Set([...unnamed, ...late])] }]
    .filter(({ data }) => data.length)
    .sort((a, b) => byLetter(a.title, b.title));
}

/** The fixed letters that have a section. */
export const generateLettersFromData = (sections: LetterSection[]) =>
  FIXED_ALPHABET_ORDER.filter(letter => sections.some(({ title }) => title === letter));

/** The newspapers in which a text occurs. Spaces count; a text of nothing else finds all. */
export function filterSections(sections: LetterSection[], text: string) {
  if (!text.trim()) return sections;
  const wanted = text.toLowerCase();
  return sections
    .map(({ title: letter, data }) => ({
      title: letter,
      data: data.filter(({ newspaperName, title, content, seriesName }) =>
        [newspaperName, title, content, seriesName].some(words => words?.toLowerCase().includes(wanted)),
      ),
    }))
    .filter(({ data }) => data.length);
}
