import { ERROR_MESSAGES } from '@/lib/constants';

export type NoticeType = 1 | 2 | 3 | 4 | 5 | 6 | 7 | 8;

/** The colour fills buttons that have a ground. */
export type NoticeButton = { content?: string; buttonColor?: string };

/** What a caller asks for; an empty text counts as not given. */
export type NoticeOptions = {
  type: NoticeType;
  title?: string;
  content?: string;
  contentColor?: string;
  cancelBtn?: NoticeButton;
  confirmBtn?: NoticeButton;
};

type NoticePreset = {
  buttons: 'cancel' | 'confirm' | 'both';
  text: string;
  /** The app-wide alert has words of its own for some. */
  alertText?: string;
  /** The title of `NoticeDialog`; without one it keeps the title that it had. */
  title?: string;
  /** The caller's title goes first. */
  titled?: true;
};

/** Which buttons and words each type has when its caller names none. */
export const noticePresets: Partial<Record<number, NoticePreset>> = {
  1: {
    buttons: 'cancel',
    text: '为回互网路安全,保障良好的生态和社群的真实性,展示使用者的IP属地资讯',
    alertText: 'IP属地说明',
    title: 'IP属地说明',
    titled: true,
  },
  2: { buttons: 'both', text: '不再关注该作者？', title: '' },
  3: { buttons: 'both', text: '是否要将全部消息设定为已读？' },
  4: { buttons: 'both', text: '请确认将此用户踢出？', title: '踢出语音房提醒', titled: true },
  5: { buttons: 'confirm', text: ERROR_MESSAGES.ROOM_ACCESS_DENIED, alertText: '您已被踢出语音房', title: '' },
  6: {
    buttons: 'confirm',
    text: ERROR_MESSAGES.DUPLICATE_LOGIN_ERROR,
    alertText: '您的帐号已在其他设备登录',
    title: '',
  },
  7: { buttons: 'confirm', text: ERROR_MESSAGES.VOICE_ROOM_CLOSED, alertText: '语音房已结束', title: '' },
  8: { buttons: 'both', text: '成为专家后再来发布心水吧！', title: '提示' },
};
