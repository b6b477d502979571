/** The colours that most of the app is drawn with. */
export const colors = {
  /** The brand's green: what is chosen, and what leads on. */
  primary: '#34C759',
  accent: '#FF8F28',
  danger: '#FF3B3B',
  text: '#333333',
  textSoft: '#666666',
  textFaint: '#999999',
  placeholder: '#9D9DA3',
  /** What can't be used now. */
  disabled: '#CCCCCC',
  white: '#FFFFFF',
  black: '#000000',
  /** Behind the cards of a page. */
  page: '#F5F5F5',
  /** Fields to type in, and choices that are not taken. */
  field: '#F2F2F2',
  /** Frames, and lines between rows. */
  line: '#E5E5E5',
  /** Over the app while a dialog shows. */
  shade: 'rgba(0, 0, 0, 0.5)',
} as const;
