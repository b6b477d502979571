import type { ReactNode } from 'react';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { CommentIcon, DownloadIcon, HeartIcon, StarIcon } from '@/ui/icons/icons';
import { BottomBar } from '@/ui/screens/BottomBar';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { DISCOVER_FORUM } from './forums';

type Props = {
  isLike: boolean;
  isCollect: boolean;
  /** A comment is being written. */
  showSendMessage: boolean;
  /** A post of Discover can be saved. */
  forumId?: string;
  likeAction: () => void;
  comment: () => void;
  collectAction: () => void;
  downloadAction?: () => void;
};

/** What can be done with a post. */
export function PostDetailBottomBar({ isLike, isCollect, showSendMessage, forumId, ...on }: Props) {
  return (
    <BottomBar style={styles.bar}>
      <BarButton label="喜欢" isOn={isLike} onPress={on.likeAction}>
        <HeartIcon size={ICON} color={isLike ? '#FF6B6B' : undefined} isFilled={isLike} />
      </BarButton>
      <BarButton
        label="评论"
        isOn={showSendMessage}
        color={showSendMessage ? colors.primary : undefined}
        onPress={on.comment}
      >
        <CommentIcon size={ICON} color={showSendMessage ? colors.primary : colors.textSoft} />
      </BarButton>
      <BarButton label="收藏" isOn={isCollect} onPress={on.collectAction}>
        <StarIcon size={ICON} color={isCollect ? '#FFB02E' : undefined} isFilled={isCollect} />
      </BarButton>
      {forumId === DISCOVER_FORUM && (
        <BarButton label="下载" onPress={on.downloadAction}>
          <DownloadIcon size={ICON} />
        </BarButton>
      )}
    </BottomBar>
  );
}

type ButtonProps = { label: string; isOn?: boolean; color?: string; onPress?: () => void; children: ReactNode };

const BarButton = ({ label, isOn, color, onPress, children }: ButtonProps) => (
  <Touchable style={styles.button} role="button" aria-label={label} aria-pressed={isOn} onPress={onPress}>
    {children}
    <Text style={[styles.label, !!color && { color }]}>{label}</Text>
  </Touchable>
);

const ICON = calculateResponsiveWidth(44);

const styles = scaled({
  bar: {
    height: 100,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    borderTopWidth: 1,
    borderColor: colors.line,
  },
  button: { minWidth: 120, height: 100, paddingHorizontal: 26, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 24, lineHeight: 34, fontWeight: '700', color: '#656565' },
});
