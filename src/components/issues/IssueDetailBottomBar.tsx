/*
 * Lays out the buttons of an issue's bottom bar from flags and hands each tap to a callback. It
 * holds no state: a button looks different only after the caller has passed a new flag. Comment
 * and diagram show their state by colour, while keeping and liking swap one picture for another.
 */
import keepOff from '@assets/images/f3.png';
import keepOn from '@assets/images/f3_on.png';
import likeOff from '@assets/images/f4.png';
import likeOn from '@assets/images/f4_on.png';
import { Image } from 'expo-image';

import { colors } from '@/lib/colors';
import { CommentIcon, DiagramIcon, DownloadIcon } from '@/ui/icons/icons';
import { ActionBar, ActionButton } from '@/ui/screens/ActionBar';
import { calculateResponsiveWidth } from '@/ui/sizing';

type Props = {
  isLike?: boolean;
  isCollect?: boolean;
  /** The screen shows the graphic solutions now. */
  showDiagram?: boolean;
  /** A comment is being written. */
  showSendMessage?: boolean;
  /**
   * Takes the button away altogether, whereas showDiagram only colours it. Both buttons are there
   * by default.
   */
  showDiagramBtn?: boolean;
  showDownloadBtn?: boolean;
  /**
   * The callbacks are gathered into "on" by the rest pattern, so a new one needs no entry among
   * the defaults.
   */
  comment?: () => void;
  viewDiagram?: () => void;
  collectAction?: () => void;
  likeAction?: () => void;
  downloadAction?: () => void;
};

/** What can be done with a newspaper issue, and with what people write about one. */
export const IssueDetailBottomBar = ({
  isLike = false,
  isCollect = false,
  showDiagram = true,
  showSendMessage = false,
  showDiagramBtn = true,
  showDownloadBtn = true,
  ...on
}: Props) => (
  <ActionBar>
    <ActionButton label="评论" isOn={showSendMessage} color={colorOf(showSendMessage)} onPress={on.comment}>
      <CommentIcon size={ICON} color={colorOf(showSendMessage)} />
    </ActionButton>
    {showDiagramBtn && (
      <ActionButton label="查看图解" color={colorOf(showDiagram)} onPress={on.viewDiagram}>
        <DiagramIcon size={ICON} color={colorOf(showDiagram)} />
      </ActionButton>
    )}
    <ActionButton label="收藏" isOn={isCollect} onPress={on.collectAction}>
      <Image source={isCollect ? keepOn : keepOff} style={icon} />
    </ActionButton>
    <ActionButton label="点赞" isOn={isLike} onPress={on.likeAction}>
      <Image source={isLike ? likeOn : likeOff} style={icon} />
    </ActionButton>
    {showDownloadBtn && (
      <ActionButton label="下载" onPress={on.downloadAction}>
        <DownloadIcon size={ICON} color={colorOf(false)} />
      </ActionButton>
    )}
  </ActionBar>
);

/**
 * Stands below the component that uses it, which works because it is called only on rendering,
 * when the module has run.
 */
const colorOf = (isActive: boolean) => (isActive ? colors.primary : '#656565');

/**
 * Already scaled, so the style below is a plain object and doesn't go through scaled.
 */
const ICON = calculateResponsiveWidth(44);
const icon = { width: ICON, height: ICON };
