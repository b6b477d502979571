import type { TextInput, TextInputScrollEvent } from 'react-native';

import { colors } from '@/lib/colors';

export const placeCaret = (field: TextInput, place: number) =>
  (field as unknown as HTMLTextAreaElement).setSelectionRange(place, place);

export const scrolledBy = ({ target }: TextInputScrollEvent) => (target as unknown as HTMLElement).scrollTop;

export const KEEPS_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() };

/** A scroll bar would make its lines shorter than those that are drawn. */
export const UNSEEN_TEXT = { color: 'transparent', caretColor: colors.text, scrollbarWidth: 'none' };
