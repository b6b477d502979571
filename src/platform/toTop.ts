import type { ScrollView } from 'react-native';

/** Brings a page back to its top. */
export function toTop(page: ScrollView | null, animated = true) {
  page?.scrollTo({ y: 0, animated });
}
