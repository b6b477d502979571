/*
 * Shows the record of the current room for reading only: lottery, series, newspaper, name and
 * description. The sheet takes the record from the voice context and hands it to Info, which lays
 * it out with two kinds of cards: Fact for a label with a value beside it, Words for a longer text
 * with its length. All of it follows the record, since the components that read it are observers.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, View } from 'react-native';

import { LotteryIcon } from '@/components/lotteries/LotteryIcon';
import { colors } from '@/lib/colors';
import type { RoomInfo } from '@/lib/records';
import { LotteryStore } from '@/stores';
import { Sheet } from '@/ui/dialogs/Sheet';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { type SheetProps, useVoice } from '../room/voiceContext';

/** What a voice room is about, for those who are in it. */
export const VChatRoomInfoView = observer(function VChatRoomInfoView(props: SheetProps) {
  // The record may not be there yet; the sheet then opens with its title alone.
  const { roomInfo } = useVoice().room;
  return (
    <Sheet {...props} title="语音房资料" style={styles.sheet}>
      {roomInfo && (
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <Info room={roomInfo} />
          <SystemBarRoom />
        </ScrollView>
      )}
    </Sheet>
  );
});

const Info = observer(function Info({ room }: { room: RoomInfo }) {
  // The empty defaults let Words read a length when the record has no title or note.
  const { gameType, seriesName, issueDetail, title = '', note = '' } = room;
  // The record holds only the game type, so name and icon are looked up in the store. If the
  // lottery isn't found, its card keeps the label and leaves the value out.
  const lottery = LotteryStore.findGameByType('gameType', gameType);
  return (
    <>
      <Fact label="关联平台:">
        {lottery && (
          <View style={styles.lottery}>
            <LotteryIcon code={lottery.gameTypeCode} size={36} />
            <Text style={styles.value}>{lottery.gameTypeShortName}</Text>
          </View>
        )}
      </Fact>
      <Fact label="语音房关联系列:">
        <Text style={[styles.value, styles.chosen]}>{seriesName}</Text>
      </Fact>
      {issueDetail && (
        <Fact label="选择图纸:">
          <Text style={[styles.value, styles.chosen]} numberOfLines={2}>
            {issueDetail.newspaperName}
          </Text>
        </Fact>
      )}
      <Words label="语音房名称:" text={title} longest={18} />
      <Words label="语音房简介:" text={note} longest={100} />
    </>
  );
});

/**
 * The row pushes its two children apart, label to the left and value to the right. Children may be
 * empty.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={[styles.card, styles.fact]}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </View>
);

/**
 * The limit is only displayed; nothing is cut to it. A title of 5 letters shows 5/18, and a
 * missing one shows 0/18 without a line for the text. The length counts UTF-16 units, so many
 * emoji count as two or more.
 */
const Words = ({ label, text, longest }: { label: string; text: string; longest: number }) => (
  <View style={styles.card}>
    <View style={styles.fact}>
      <Text style={styles.label}>{label}</Text>
      <Text style={styles.count}>
        {text.length}/{longest}
      </Text>
    </View>
    {!!text && <Text style={styles.words}>{text}</Text>}
  </View>
);

/**
 * A value may shrink, so a long one wraps beside its label. In the style lists chosen has to
 * follow value, or its colour would lose.
 */
const styles = scaled({
  sheet: { height: 1080 },
  content: { padding: 20, gap: 20 },
  card: { padding: 28, borderWidth: pt(1), borderRadius: 20, borderColor: colors.line },
  fact: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  lottery: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  value: { flexShrink: 1, textAlign: 'right', fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.textSoft },
  chosen: { color: colors.primary },
  count: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  words: { marginTop: 16, fontSize: 30, lineHeight: 46, color: colors.text },
});
