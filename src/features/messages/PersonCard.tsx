/*
 * Lays out a person with picture, name, badges and a line of text, for the message lists that are
 * about people. PersonCard decides what reacts to a tap and Person only draws, with the handlers
 * it is given. With onPress the whole card is a button; without it the card is a plain view, and
 * the name takes over onPersonPress. The picture is a button of its own whenever onPersonPress is
 * given.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { VipLevelBadge } from '@/components/people/VipLevelBadge';
import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

type Props = {
  avatar?: string;
  name?: string;
  /**
   * A badge appears only for a number above 0: '3' gives one, while '0', a missing level or text
   * that isn't a number gives none.
   */
  vipLevel?: string | number;
  isMyFans?: boolean;
  /** What they did or say of themselves, and when that was. */
  text?: string;
  time?: string;
  /** At the right end. */
  end?: ReactNode;
  /** Below all of it. */
  children?: ReactNode;
  onPress?: () => void;
  /** A tap on the picture, and on the name where the card does nothing else. */
  onPersonPress?: () => void;
};

/** Somebody on a card, and what there is to tell of them. */
export function PersonCard({ onPress, onPersonPress, children, ...person }: Props) {
  // When the card has its own onPress, the name gets no handler, so a tap on it counts as a tap on
  // the card.
  const content = (
    <>
      <Person {...person} onPicturePress={onPersonPress} onNamePress={onPress ? undefined : onPersonPress} />
      {children}
    </>
  );
  if (!onPress) return <View style={styles.card}>{content}</View>;
  return (
    <Touchable exact throttle={1000} style={styles.card} role="button" aria-label={person.name} onPress={onPress}>
      {content}
    </Touchable>
  );
}

/**
 * Splits onPersonPress in two, because the picture and the name don't always react alike.
 */
type PersonProps = Omit<Props, 'children' | 'onPress' | 'onPersonPress'> & {
  onPicturePress?: () => void;
  onNamePress?: () => void;
};

function Person({ avatar, name, vipLevel, isMyFans, text, time, end, onPicturePress, onNamePress }: PersonProps) {
  const picture = <Avatar path={avatar} size={120} />;
  const title = (
    <Text style={styles.name} numberOfLines={1} onPress={onNamePress}>
      {name}
    </Text>
  );
  // Without onPicturePress the bare picture is drawn, so a tap on it reaches the card. The second
  // line is left out when there is neither text nor time.
  return (
    <View style={styles.row}>
      {onPicturePress ? (
        <Touchable role="button" aria-label={`${name ?? ''}的主页`} onPress={onPicturePress}>
          {picture}
        </Touchable>
      ) : (
        picture
      )}
      <View style={styles.lines}>
        <View style={styles.line}>
          {title}
          {Number(vipLevel) > 0 && <VipLevelBadge level={String(vipLevel)} />}
          {isMyFans && <Text style={styles.fan}>你的粉丝</Text>}
        </View>
        {!!(text || time) && (
          <View style={styles.line}>
            <Text style={styles.text} numberOfLines={1}>
              {text}
            </Text>
            <Text style={styles.time}>{time}</Text>
          </View>
        )}
      </View>
      {end}
    </View>
  );
}

/**
 * Name and text may shrink but the time may not, so long text is cut before the time is. The row's
 * least height of 120 matches the picture.
 */
const styles = scaled({
  card: { padding: 20, gap: 12, borderRadius: 20, backgroundColor: colors.white },
  row: { minHeight: 120, flexDirection: 'row', alignItems: 'center', gap: 20 },
  lines: { flex: 1, gap: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { flexShrink: 1, fontSize: 34, lineHeight: 46, fontWeight: '600', color: colors.text },
  fan: {
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: colors.primary,
    fontSize: 20,
    lineHeight: 32,
    color: colors.primary,
  },
  text: { flexShrink: 1, fontSize: 26, lineHeight: 36, color: colors.textSoft },
  time: { flexShrink: 0, fontSize: 24, lineHeight: 36, color: colors.textFaint },
});
