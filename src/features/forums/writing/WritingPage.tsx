/*
 * Lays out the writing form and holds no state: values come in through post, and changes go out
 * through onChange. The layout's own scrolling is off because KeyboardScroll does it, and the bar
 * with reset and submit lies outside that scroll area, so it doesn't move with the fields. Only
 * title and pictures are handled here; the caller supplies the text editor as children, between
 * the two.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { PictureStrip } from '@/components/pictures/PictureStrip';
import { colors } from '@/lib/colors';
import type { PickedPhoto } from '@/lib/records';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { LongField } from '@/ui/forms/LongField';
import { SendIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { FormBar } from '../FormBar';

/** What every post has. */
type Heads = { title: string; photos: PickedPhoto[] };

type Props = {
  heading: string;
  onBack?: () => void;
  /** Above all else. */
  start?: ReactNode;
  /** The bar on which the lottery is chosen. */
  lotteries: ReactNode;
  post: Heads;
  /**
   * Gets only the field that changed, such as { title } without photos, so the caller has to merge
   * it into its post. Storing it as the whole post would drop the other field.
   */
  onChange: (change: Partial<Heads>) => void;
  titlePlaceholder: string;
  /** The text, and what belongs to it. */
  children: ReactNode;
  /** Below the pictures. */
  end?: ReactNode;
  onReset: () => void;
  /**
   * The result of usePublish fits here: submit starts the sending, and sending keeps the bar busy
   * meanwhile.
   */
  publishing: { submit: () => void; sending: boolean };
};

const MOST_PICTURES = 6;
const LONGEST_TITLE = 18;

/** The form in which a post is written. */
export const WritingPage = ({ heading, onBack, start, lotteries, post, onChange, children, end, ...form }: Props) => (
  <CommonPageLayout title={heading} onBack={onBack} scrollEnabled={false}>
    <KeyboardScroll hasBar contentContainerStyle={styles.form}>
      {start}
      <View style={styles.lotteries}>
        <Text style={styles.label}>选择平台:</Text>
        <View style={styles.bar}>{lotteries}</View>
      </View>
      <LongField
        label="标题:"
        value={post.title}
        onChangeText={title => onChange({ title })}
        placeholder={form.titlePlaceholder}
        maxLength={LONGEST_TITLE}
        multiline={false}
        returnKeyType="done"
        style={styles.title}
      />
      {children}
      <View style={styles.pictures}>
        <PictureStrip photos={post.photos} onChange={photos => onChange({ photos })} most={MOST_PICTURES} asksFirst />
      </View>
      {end}
    </KeyboardScroll>
    <FormBar
      onReset={form.onReset}
      title="发布"
      icon={<SendIcon size={calculateResponsiveWidth(48)} color={colors.white} />}
      onSubmit={form.publishing.submit}
      busy={form.publishing.sending}
    />
  </CommonPageLayout>
);

/**
 * The form pads by 24 and the lottery bar takes back 20, which leaves 4 at each side before the
 * bar's own margin.
 */
const styles = scaled({
  form: { gap: 24, padding: 24 },
  lotteries: { gap: 16 },
  // The bars keep a margin of their own.
  bar: { marginHorizontal: -20 },
  label: { fontSize: 36, lineHeight: 50, fontWeight: '700', color: colors.text },
  title: { height: 60 },
  pictures: { paddingVertical: 18, borderRadius: 20, backgroundColor: colors.white },
});
