/*
 * Draws the inputs for a room's title and note, with a button that asks the service for a random
 * title. The owner holds both texts: typing and suggestions go through the same `onTitle`, and the
 * field shows the new title once it comes back as a prop.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { RoomType } from '@/lib/records';
import { ask } from '@/services/client';
import { Button } from '@/ui/buttons/Button';
import { FieldInput } from '@/ui/forms/FieldInput';
import { LongField } from '@/ui/forms/LongField';
import { DiceIcon } from '@/ui/icons/icons';
import { VelToast } from '@/ui/overlays/Toast';
import { calculateResponsiveWidth, pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { RequiredLabel } from './RequiredLabel';

const LONGEST_TITLE = 18;
const LONGEST_NOTE = 100;

/**
 * Builds the texts from the kind of room: 聊天室 gives the label 聊天室名称: and the placeholder 请输入聊天室名称.
 */
const wordsOf = (kind: string, notePlaceholder: string) => ({
  title: `${kind}名称:`,
  titlePlaceholder: `请输入${kind}名称`,
  random: '随机名称',
  noName: '数据异常',
  note: `${kind}简介:`,
  notePlaceholder,
});
const WORDS = {
  VOICE: wordsOf('语音房', '欢迎大家加入语音室，多多交流！ '),
  CHAT: wordsOf('聊天室', '欢迎大家加入聊天室，畅所欲言！'),
};

type Props = {
  /**
   * Picks the default words and is also sent with the request for a name.
   */
  type: RoomType;
  title: string;
  note: string;
  onTitle: (title: string) => void;
  onNote: (note: string) => void;
  /**
   * Replaces single words of the defaults.
   */
  words?: Partial<typeof WORDS.CHAT>;
};

/** What a room is called, which the service can suggest, and what it is about. */
export function RoomTextFields({ type, title, note, onTitle, onNote, words: own }: Props) {
  // The later spread wins. Leave a key out to keep its default, since a key that is present with
  // undefined would replace it.
  const words = { ...WORDS[type], ...own };
  // A name replaces whatever the title holds when the answer comes. Otherwise the title stays and
  // a toast tells why: `noName` if the service answered without a usable name or refused, the
  // network text if no answer came.
  const suggest = async () => {
    const outcome = await ask('getRandomRoomNameRequest', { type });
    // False after a failure; an empty name also counts as none.
    const name = outcome.ok && outcome.data;
    if (name) onTitle(name);
    else VelToast.toast(outcome.ok || outcome.answered ? words.noName : '网络请求失败');
  };

  // The counter shows `title.length`, which counts UTF-16 units, so an emoji such as 😀 adds 2.
  return (
    <>
      <View style={styles.card}>
        <View style={styles.head}>
          <RequiredLabel text={words.title} />
          <Button
            look="plain"
            icon={<DiceIcon size={calculateResponsiveWidth(40)} />}
            title={words.random}
            style={styles.random}
            titleStyle={styles.randomText}
            onPress={() => void suggest()}
          />
        </View>
        <View style={styles.line}>
          <FieldInput
            value={title}
            onChangeText={onTitle}
            placeholder={words.titlePlaceholder}
            maxLength={LONGEST_TITLE}
          />
          <Text style={styles.count}>
            {title.length}/{LONGEST_TITLE}
          </Text>
        </View>
      </View>
      <LongField
        label={words.note}
        value={note}
        onChangeText={onNote}
        placeholder={words.notePlaceholder}
        maxLength={LONGEST_NOTE}
      />
    </>
  );
}

const styles = scaled({
  card: { paddingHorizontal: 28, paddingTop: 20, paddingBottom: 12, borderRadius: 20, backgroundColor: colors.white },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  random: { height: 56, paddingHorizontal: 0, gap: 8 },
  randomText: { fontSize: 28, lineHeight: 40, fontWeight: '500' },
  line: {
    height: 88,
    marginTop: 8,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    borderTopWidth: pt(1),
    borderTopColor: colors.field,
  },
  count: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
