/*
 * Joins a text field with an emoji panel that takes turns with the keyboard. The caller owns the
 * text; the bar itself only remembers whether emoji are being chosen. The emoji button puts the
 * keyboard away and toggles the panel, and focusing the field closes the panel again. Typing and
 * chosen emoji both go through `setText`.
 */
import emojiPicture from '@assets/detail/detail_headinput_emoj.png';
import { Image } from 'expo-image';
import { type Dispatch, type ReactNode, type Ref, type SetStateAction, useState } from 'react';
import { Keyboard, type TextInputProps, View } from 'react-native';

import { colors } from '@/lib/colors';

import { Touchable } from '../buttons/Touchable';
import { useBackCloses } from '../hooks/useBackCloses';
import { BottomBar } from '../screens/BottomBar';
import { laterPart } from '../screens/later';
import { pt, scaled } from '../sizing';
import { type InputHandle, TextInput } from '../TextInput';

/**
 * Loaded through a dynamic import, so that the panel and the emoji package behind it aren't pulled
 * in along with the bar itself.
 */
const EmojiPanel = laterPart(() => import('./EmojiPanel'));

type Props = Pick<
  TextInputProps,
  'placeholder' | 'maxLength' | 'onFocus' | 'onBlur' | 'onSubmitEditing' | 'submitBehavior' | 'returnKeyType'
> & {
  text: string;
  /**
   * Must accept an updater function as well as a plain string, because the panel adds each emoji
   * to the current text.
   */
  setText: Dispatch<SetStateAction<string>>;
  inputRef?: Ref<InputHandle>;
  /** In the field's frame, behind the emoji button. */
  sendButton?: ReactNode;
  /** Beside the field. */
  start?: ReactNode;
  end?: ReactNode;
  /** In place of the field. */
  instead?: ReactNode;
  /** Under the field. */
  children?: ReactNode;
  /** The bar's ground. */
  color?: string;
};

/** The bar at the end of a page in which people write: one line, and emoji in the place of the keyboard. */
export function EmojiBar({
  text,
  setText,
  inputRef,
  sendButton,
  start,
  end,
  instead,
  children,
  color,
  onFocus,
  ...input
}: Props) {
  const [isChoosing, setChoosing] = useState(false);
  // Whatever stands in place of the field also hides the panel. `isChoosing` itself is kept, so
  // the panel comes back once `instead` is gone.
  const isPanelOpen = isChoosing && !instead;
  useBackCloses(isPanelOpen, () => setChoosing(false));
  const toggle = () => {
    // Needed when the panel opens while the field has focus, or keyboard and panel would be up
    // together. When the panel closes, the keyboard doesn't come back by itself.
    Keyboard.dismiss();
    setChoosing(!isChoosing);
  };

  return (
    <BottomBar style={!color && styles.bar} color={color}>
      <View style={styles.row}>
        {start}
        {instead || (
          <View style={styles.field}>
            <TextInput
              ref={inputRef}
              style={styles.input}
              aria-label={input.placeholder}
              {...input}
              value={text}
              onChangeText={setText}
              onFocus={event => {
                // The keyboard is about to come up, so the panel gives way first. `onFocus` is
                // taken out of the other input props so that the caller's handler runs in addition
                // to this one instead of replacing it.
                setChoosing(false);
                onFocus?.(event);
              }}
            />
            <Touchable role="button" aria-label="表情" aria-expanded={isChoosing} onPress={toggle}>
              <Image source={emojiPicture} style={styles.icon} contentFit="contain" />
            </Touchable>
            {sendButton}
          </View>
        )}
        {end}
      </View>
      {children}
      {isPanelOpen && <EmojiPanel onChoose={emoji => setText(current => current + emoji)} />}
    </BottomBar>
  );
}

/**
 * The line on top is used only when the caller gives no `color`; a coloured bar goes without it.
 */
const styles = scaled({
  bar: { borderTopWidth: pt(1), borderTopColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 20, paddingVertical: 14 },
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingLeft: 28,
    paddingRight: 12,
    borderRadius: 40,
    backgroundColor: colors.field,
  },
  input: { flex: 1, height: pt(40), fontSize: pt(16), color: colors.text },
  icon: { width: pt(26), height: pt(26) },
});
