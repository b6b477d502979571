/*
 * Shows the buttons for a post and passes each press on to the caller. It holds no state: whether
 * the post is liked or collected comes in as props, so a button changes its look only once the
 * caller has changed them.
 */
import { colors } from '@/lib/colors';
import { CommentIcon, DownloadIcon, HeartIcon, StarIcon } from '@/ui/icons/icons';
import { ActionBar, ActionButton } from '@/ui/screens/ActionBar';
import { calculateResponsiveWidth } from '@/ui/sizing';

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
  /**
   * Used by the download button alone, which is drawn by forumId and not by the presence of this
   * callback.
   */
  downloadAction?: () => void;
};

/** What can be done with a post. */
export function PostDetailBottomBar({ isLike, isCollect, showSendMessage, forumId, ...on }: Props) {
  // The rest pattern gathers the callbacks in `on`.
  return (
    <ActionBar>
      <ActionButton label="喜欢" isOn={isLike} onPress={on.likeAction}>
        <HeartIcon size={ICON} color={isLike ? '#FF6B6B' : undefined} isFilled={isLike} />
      </ActionButton>
      <ActionButton
        label="评论"
        isOn={showSendMessage}
        color={showSendMessage ? colors.primary : undefined}
        onPress={on.comment}
      >
        <CommentIcon size={ICON} color={showSendMessage ? colors.primary : colors.textSoft} />
      </ActionButton>
      <ActionButton label="收藏" isOn={isCollect} onPress={on.collectAction}>
        <StarIcon size={ICON} color={isCollect ? '#FFB02E' : undefined} isFilled={isCollect} />
      </ActionButton>
      {forumId === DISCOVER_FORUM && (
        <ActionButton label="下载" onPress={on.downloadAction}>
          <DownloadIcon size={ICON} />
        </ActionButton>
      )}
    </ActionBar>
  );
}

/**
 * Declared below its use, which works because the component reads it only when it renders.
 */
const ICON = calculateResponsiveWidth(44);
