/*
 * Handles React Native's text fields and their events as the DOM elements and events that they are
 * in a browser.
 */
import type { TextInput, TextInputChangeEvent, TextInputScrollEvent } from 'react-native';

export const placeCaret = (field: TextInput, place: number) =>
  (field as unknown as HTMLTextAreaElement).setSelectionRange(place, place);

export const scrolledBy = ({ target }: TextInputScrollEvent) => (target as unknown as HTMLElement).scrollTop;

/**
 * Browsers name these input types `historyUndo` and `historyRedo`.
 */
export const isUndo = ({ nativeEvent }: TextInputChangeEvent) =>
  /^history/.test((nativeEvent as unknown as InputEvent).inputType);

/**
 * The focus moves on mouse down; with that prevented the field keeps it, and the click still
 * arrives.
 */
export const KEEPS_FOCUS = { onMouseDown: (event: Event) => event.preventDefault() };

/** A scroll bar would make its lines shorter than those that are drawn. */
export const unseenText = (caretColor: string) => ({ color: 'transparent', caretColor, scrollbarWidth: 'none' });
