/** What the phone's text fields and a browser's do in different ways. */
import type { TextInput, TextInputChangeEvent, TextInputScrollEvent, TextStyle } from 'react-native';

export const placeCaret = (field: TextInput, place: number) => field.setSelection(place, place);

/** How far a field of several lines has moved up, in points. */
export const scrolledBy = ({ nativeEvent }: TextInputScrollEvent) => nativeEvent.contentOffset.y;

/** Whether a change takes back or repeats an earlier one. Phones don't tell. */
export const isUndo: (event: TextInputChangeEvent) => boolean = () => false;

/** For what acts on the field in use: a tap on it takes neither the caret nor the keyboard away. */
export const KEEPS_FOCUS = {};

/**
 * For a field that shows only its caret; what is written in it is drawn above. Phones take the caret's colour from
 * `cursorColor`.
 */
export const unseenText: (caretColor: string) => TextStyle = () => ({ color: 'transparent' });
