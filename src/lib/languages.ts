/** The texts that can be shown in several languages. The app starts in simplified Chinese, and nothing changes that. */

export const zhCN = {
  tabs: {
    home: '星河彩苑',
    discover: '发现',
    market: '淘料市场',
    treasure: '寻宝',
    profile: '我的',
  },
  common: {
    confirm: '确认',
  },
  domainUrls: {
    title: '备用网址',
    officialLinks: '官方永久链接',
    officialEmail: '官方建议邮箱',
    emailTip: '(有任何建议可发邮件与我们联系！)',
    copy: '复制',
    copyDomainSuccess: '已拷贝此域名',
    copyEmailSuccess: '已拷贝官方邮件',
    saveTip: '强烈建议',
    saveTipHighlight: '【截图保存】',
    saveTipSuffix: '，方便后续找回',
  },
  customerService: {
    title: '联系客服',
    mainText: '有问题请找客服',
    subText: '7*24小时在线服务',
    buttonText: '在线客服',
  },
};

/**
 * Has only the tabs and common groups; domainUrls and customerService exist in zhCN alone, so code
 * that reads those can't simply switch to this table.
 */
export const zhTW = {
  tabs: {
    home: '雲帆彩集',
    discover: '發現',
    market: '淘料市場',
    treasure: '尋寶',
    profile: '我的',
  },
  common: {
    confirm: '確認',
  },
};

export const enUS = {
  tabs: {
    home: 'Home',
    discover: 'Discover',
    market: 'Market',
    treasure: 'Treasure',
    profile: 'Profile',
  },
  common: {
    confirm: 'Confirm',
  },
};

/**
 * The keys repeat the entries of availableLanguages, and nothing here compares the two: a new
 * language has to be added to both.
 */
export const translations = { 'zh-CN': zhCN, 'zh-TW': zhTW, 'en-US': enUS };

export const availableLanguages = ['zh-CN', 'zh-TW', 'en-US'] as const;

/**
 * Its type is the literal 'zh-CN', so translations[defaultLanguage] has the full shape of zhCN.
 */
export const defaultLanguage = 'zh-CN';
