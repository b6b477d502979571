import type { MenuPicture } from '@/lib/constants';

/** The pictures of the menus, by the names that the menus give them. */
export const menuPictures: Record<MenuPicture, number> = {
  'images/gift.png': require('@assets/images/gift.png'),
  'images/invite_friend.png': require('@assets/images/invite_friend.png'),
  'images/chat.png': require('@assets/images/chat.png'),
  'images/account.png': require('@assets/images/account.png'),
  'images/user.png': require('@assets/images/user.png'),
  'images/medal.png': require('@assets/images/medal.png'),
  'images/promote.png': require('@assets/images/promote.png'),
  'images/favorite.png': require('@assets/images/favorite.png'),
  'images/reviews.png': require('@assets/images/reviews.png'),
  'images/follow.png': require('@assets/images/follow.png'),
  'images/fan.png': require('@assets/images/fan.png'),
  'images/good.png': require('@assets/images/good.png'),
  'images/level.png': require('@assets/images/level.png'),
  'images/ranking_level.png': require('@assets/images/ranking_level.png'),
  'images/ranking_fan.png': require('@assets/images/ranking_fan.png'),
  'images/ranking_share.png': require('@assets/images/ranking_share.png'),
  'images/service.png': require('@assets/images/service.png'),
  'images/about.png': require('@assets/images/about.png'),
  'images/feedback.png': require('@assets/images/feedback.png'),
  'images/platform_setting.png': require('@assets/images/platform_setting.png'),
};
