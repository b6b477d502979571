/** The app's palette by area, and the one look-up that screens use. */

export const BaseColors = {
  primary: '#34C759',
  secondary: '#007AFF',
  accent: '#FF8F2B',
  success: '#34C759',
  warning: '#FF8F2B',
  error: '#FF3B3B',
  info: '#007AFF',
  background: '#FAFAFA',
  backgroundPage: '#FAFAFA',
  backgroundLight: '#FFFFFF',
  backgroundCard: '#FFFFFF',
  backgroundSecondary: '#F5F5F5',
  backgroundGray: '#E0E0E0',
  textPrimary: '#333333',
  textSecondary: '#666666',
  textTertiary: '#999999',
  textDisabled: '#AEAEB1',
  textPlaceholder: '#9D9DA3',
  textInverse: '#FFFFFF',
  textDark: '#434343',
  textGray: '#656565',
  textLight: '#858585',
  textGray2: '#969799',
  border: '#E5E5E5',
  borderLight: '#E7E7E7',
  borderDark: '#DFDFDF',
  borderGreen: '#34C759',
  borderGray: '#E0E0E0',
  transparent: 'transparent',
  overlay: 'rgba(0, 0, 0, 0.5)',
} as const;

/**
 * `background` here is white, while `BaseColors.background` is '#FAFAFA'. In the merged look-up
 * this value replaces the base one and is itself replaced by the one in `AlertColors`. `border`
 * also repeats a base name, with the same value.
 */
export const TabBarColors = {
  activeTab: '#34C759',
  inactiveTab: '#8E8E93',
  background: '#FFFFFF',
  border: '#E5E5E5',
} as const;

/**
 * None of these names occurs in another group, so the merged look-up returns them unchanged. Both
 * ends of the unselected gradient are '#FAFAFA', which makes it a flat colour. Some of the older
 * names repeat these values as literals instead of referring to them, for example
 * `btn_border_chose`, so a change to `borderSelected` has to be made there too.
 */
export const ButtonColors = {
  gradientSelectedStart: '#FFFEEE',
  gradientSelectedEnd: '#EFFFE5',
  gradientUnselectedStart: '#FAFAFA',
  gradientUnselectedEnd: '#FAFAFA',
  borderSelected: '#34C759',
  borderUnselected: '#E0E0E0',
  textSelected: '#34C759',
  textUnselected: '#656565',
  primaryBg: '#34C759',
  secondaryBg: '#F5F5F5',
  disabledBg: '#FFECEC',
  searchBg: '#F4FFE8',
} as const;

/**
 * `gradientStart` and `gradientEnd` also exist in `LiveLotteryColors`, which is merged later:
 * `findColor('gradientStart')` gives '#3E3E3E', and '#FFF8E5' is reached only through this object.
 * Several colours stand here twice, under a short name and a `lottery_` name, such as `midLine`
 * and `lottery_mid_line`; they are separate literals, so change both together. The last two digits
 * of '#EDE9DE80' are the opacity: 0x80 is 128 of 255, about half.
 */
export const LotteryColors = {
  gradientStart: '#FFF8E5',
  gradientEnd: '#FCFFFA',
  midLine: '#EDE9DE80',
  verticalLine: '#E0E0E0',
  ballRed: '#FF6B6B',
  ballBlue: '#4A90E2',
  ballGreen: '#51CF66',
  ballHalfCircle: '#FFFFFF',
  ballText: '#434343',
  ballTextHalfCircle: '#434343',
  lottery_ball_text: '#434343',
  lottery_ball_halfCircle: '#FFFFFF',
  lottery_ball_halfCircle_text: '#434343',
  lottery_mid_line: '#EDE9DE80',
  lottery_verticalLine: '#E0E0E0',
  lottery_people: '#FF8F28',
  lottery_countdown_red: '#e71607',
  selected: '#F1FEE6',
  historyDrawDay: '#FF8F28',
  historyNonDrawDay: '#927BC8',
  people: '#CAB363',
  yearButtonBorder: '#DFDFDF',
} as const;

/**
 * These names are unique among the groups. `notSelected` and `buttonBg` are also reached through
 * the aliases `search_not_chose` and `search_button_bg`, which refer to this object and follow a
 * change made here.
 */
export const SearchColors = {
  notSelected: '#F2F2F2',
  smallText: '#9D9DA3',
  buttonBg: '#F4FFE8',
  lotteryRed: '#FA2A42',
  lotteryBlue: '#0000FF',
  lotteryGreen: '#008000',
} as const;

/**
 * The same value stands in `ExpertForumColors.rankFocusGradientStart` as a literal of its own, so
 * changing one leaves the other as it is.
 */
export const ListColors = {
  expertForumFocus: '#FF3A75',
} as const;

/**
 * Its `gradientStart` and `gradientEnd` win over those of `LotteryColors` in the merged look-up.
 * Renaming them here would make `findColor` return the lottery gradient for these keys, without a
 * type error.
 */
export const LiveLotteryColors = {
  gradientStart: '#3E3E3E',
  gradientEnd: '#292929',
  voiceChatStart: '#FFFBEB',
  voiceChatEnd: '#FFFCF3',
  recommendBtn: '#F4FFE8',
  chatRoomPeoples: '#858585',
  chatRoomBottomLine: '#E7E7E7',
  chatRoomRed: '#FF3B3B',
  videoDetailStart: '#FFFCF3',
  videoDetailEnd: '#FFFFFF',
  recommendListBlueBg: '#E9F7FF',
  recommendListBlueText: '#529FFD',
} as const;

/**
 * The five names that begin with `expertforum_` occur again in `aliases`, which is merged last and
 * takes its values from the camel-case members. `findColor('expertforum_itemColor_issue_bg')`
 * therefore follows `itemColorIssueBg`; editing the literal here affects only code that reads this
 * object directly.
 */
export const ExpertForumColors = {
  rankGradientStart: '#15C030',
  rankGradientEnd: '#009518',
  rankFocusGradientStart: '#FF3A75',
  rankFocusGradientEnd: '#F82430',
  itemColorIssue: '#34C759',
  itemColorType: '#2F9DE1',
  itemColorIsTop: '#FF8F28',
  itemColorIsSelected: '#F44893',
  itemTextIssue: '#6DA8FF',
  itemColorIssueBg: '#DCF3FF',
  itemColorTypeBg: '#A2B1FF',
  itemColorIsTopBg: '#FFBC7F',
  itemColorIsSelectedBg: '#FF92C1',
  expertforum_itemColor_issue_bg: '#DCF3FF',
  expertforum_itemColor_type_bg: '#A2B1FF',
  expertforum_itemColor_isTop_bg: '#FFBC7F',
  expertforum_itemColor_isSelected_bg: '#FF92C1',
  expertforum_item_text_issue: '#6DA8FF',
} as const;

/**
 * The keys carry no prefix in the merged look-up, so a later group that also used `no1` would
 * replace this one.
 */
export const SideMenuColors = {
  no1: '#66C8FF',
  no2: '#E86AE3',
  no3: '#EFB441',
} as const;

/**
 * `background` occurs in three groups, and this is the last of them, so it decides what
 * `findColor('background')` returns. A change meant for alerts alone would reach every caller of
 * that key.
 */
export const AlertColors = {
  confirm: '#FC7E7E',
  cancel: '#999999',
  background: '#FFFFFF',
} as const;

/**
 * Two values end in an opacity: 0xCC is 204 of 255, or 80 percent, and 0x33 is 51 of 255, or 20
 * percent. What lies behind them shows through.
 */
export const ChatRoomColors = {
  vchatRoomBg: '#33373A',
  vchatRoomOwnerHeadBg: '#1A1B1C',
  vchatRoomOwnerFocus: '#F82430',
  vchatRoomUpUserNoUserBg: '#404446',
  vchatRoomHeatBg: '#DB0057CC',
  vchatRoomVoiceWave: '#00FFCC',
  createVchatBg: '#B0FFA033',
  messageBg: '#B1FF95',
} as const;

/**
 * The last group before the aliases: a name added here would win over the same name in any group
 * above.
 */
export const OtherColors = {
  starExchangeInputBgDisable: '#FFECEC',
  titleBg: '#FFFBEE',
} as const;

/** Older names that screens still use. */
const aliases = {
  home_string_0: BaseColors.textPrimary,
  home_string_1: BaseColors.textTertiary,
  home_string_2: BaseColors.textSecondary,
  home_string_3: BaseColors.textInverse,
  home_string_sp: '#FF8F28',
  home_bg: BaseColors.backgroundSecondary,
  home_topNavigation_bg: BaseColors.backgroundLight,
  home_list_bg: BaseColors.border,
  btn_border_chose: '#34C759',
  btn_border_notChose: '#E0E0E0',
  btn_text_chose: '#34C759',
  btn_gradient_chose_start: '#FFFEEE',
  btn_gradient_chose_end: '#EFFFE5',
  lottery_chose: LotteryColors.selected,
  lottery_history_lotteryDaya: LotteryColors.historyDrawDay,
  lottery_history_notLotteryDaya: LotteryColors.historyNonDrawDay,
  lottery_history_yearButton_notChose_border: LotteryColors.yearButtonBorder,
  search_small_text: BaseColors.textSecondary,
  search_not_chose: SearchColors.notSelected,
  livelottery_chatRoom_bottomLine: LiveLotteryColors.chatRoomBottomLine,
  livelottery_chatRoom_red: LiveLotteryColors.chatRoomRed,
  livelottery_voiceChat_start: LiveLotteryColors.voiceChatStart,
  livelottery_voiceChat_end: LiveLotteryColors.voiceChatEnd,
  livelottery_recommend_btn: LiveLotteryColors.recommendBtn,
  livelottery_recommendList_blue_bg: LiveLotteryColors.recommendListBlueBg,
  livelottery_recommendList_blue_text: LiveLotteryColors.recommendListBlueText,
  expertforum_itemColor_isTop: ExpertForumColors.itemColorIsTop,
  expertforum_itemColor_issue_bg: ExpertForumColors.itemColorIssueBg,
  expertforum_itemColor_type_bg: ExpertForumColors.itemColorTypeBg,
  expertforum_itemColor_isTop_bg: ExpertForumColors.itemColorIsTopBg,
  expertforum_itemColor_isSelected_bg: ExpertForumColors.itemColorIsSelectedBg,
  expertforum_item_text_issue: ExpertForumColors.itemTextIssue,
  alertView_confirm_color: AlertColors.confirm,
  chatRoom_message_bg: ChatRoomColors.messageBg,
  vchatRoom_bg: ChatRoomColors.vchatRoomBg,
  vchatRoom_ownerHead_bg: ChatRoomColors.vchatRoomOwnerHeadBg,
  vchatRoom_ownerFocus: ChatRoomColors.vchatRoomOwnerFocus,
  vchatRoom_upUser_noUser_bg: ChatRoomColors.vchatRoomUpUserNoUserBg,
  vchatRoom_heat_bg: ChatRoomColors.vchatRoomHeatBg,
  vchatRoom_voiceWave: ChatRoomColors.vchatRoomVoiceWave,
  createVchat_bg: ChatRoomColors.createVchatBg,
  btn_text_notChose: ButtonColors.textUnselected,
  search_button_bg: SearchColors.buttonBg,
  starExchange_input_bg_disable: OtherColors.starExchangeInputBgDisable,
  title_bg: OtherColors.titleBg,
} as const;

// A later group wins over an earlier one.
const colors = {
  ...BaseColors,
  ...TabBarColors,
  ...ButtonColors,
  ...LotteryColors,
  ...SearchColors,
  ...ListColors,
  ...LiveLotteryColors,
  ...ExpertForumColors,
  ...SideMenuColors,
  ...AlertColors,
  ...ChatRoomColors,
  ...OtherColors,
  ...aliases,
};

/**
 * The union of all merged names, so a misspelt key fails to compile. A name that occurs in several
 * groups is one key, and removing an alias shows up as a type error wherever it is still used.
 */
export type ColorKey = keyof typeof colors;

/**
 * Built once when the module loads, after the spreads have settled which duplicate wins. Changing
 * a group object at run time would not reach this map.
 */
const byName = new Map<string, string>(Object.entries(colors));

/**
 * The two look-ups can differ for the same key: for 'background', `findColor` gives '#FFFFFF' from
 * the merged groups and `getBaseColor` gives '#FAFAFA'.
 */
export const ColorConfig = {
  // The type rules out unknown keys, but a key that was cast or built at run time can still miss;
  // it then gets the primary text colour, '#333333', instead of undefined.
  findColor: (key: ColorKey): string => byName.get(key) ?? BaseColors.textPrimary,
  // Reads the base group directly, so no later group can replace the value.
  getBaseColor: (key: keyof typeof BaseColors): string => BaseColors[key] ?? BaseColors.textPrimary,
};
