/*
 * Builds the buttons for like, comment, collect and download from one table of label, icon, state
 * and handler. The states and handlers come from the post page, except for the download, which the
 * caller adds.
 */
import { colors } from '@/lib/colors';
import { CommentIcon, DownloadIcon, HeartIcon, StarIcon } from '@/ui/icons/icons';
import { ActionBar, ActionButton } from '@/ui/screens/ActionBar';
import { calculateResponsiveWidth } from '@/ui/sizing';

import type { PostActions } from '../posts/PostPage';

type Props = PostActions & { downloadAction: () => void };

/** What can be done with a post of the gallery. */
export const BeautyDetailBottom = ({ isLike, isCollect, showSendMessage, ...on }: Props) => (
  <ActionBar>
    {(
      [
        ['喜欢', HeartIcon, isLike, on.likeAction],
        ['评论', CommentIcon, showSendMessage, on.comment],
        ['收藏', StarIcon, isCollect, on.collectAction],
        ['下载', DownloadIcon, undefined, on.downloadAction],
      ] as const
    ).map(([label, Icon, isOn, press]) => {
      // Undefined when off, so that ActionButton keeps its own colour and only the icon falls back
      // to textSoft. The download has no state and thus never lights up.
      const color = isOn ? colors.primary : undefined;
      return (
        <ActionButton key={label} label={label} isOn={isOn} color={color} onPress={press}>
          <Icon size={calculateResponsiveWidth(44)} color={color ?? colors.textSoft} isFilled={isOn} />
        </ActionButton>
      );
    })}
  </ActionBar>
);
