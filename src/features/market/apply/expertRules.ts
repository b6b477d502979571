/** A line of the rules; one that needs it has an example. */
type Rule = { text: string; example?: string };

export type RuleSection = {
  title: string;
  /** Stands beside the title. */
  note?: string;
  intro?: string;
  rules?: Rule[];
};

/** What a market expert is, gains, and has to keep to. */
export const EXPERT_RULES: RuleSection[] = [
  {
    title: '什么是六合彩专家？',
    intro:
      '六合彩专家是长期钻研开奖走势的彩友：他们整理历史开奖结果和各项数据，从中找出规律，并尝试预测下一期的中奖号码。',
  },
  {
    title: '如何成为六合彩专家？',
    note: '(2选1即可)',
    rules: [
      { text: '分享本应用给好友，受邀的好友完成注册并与您绑定。' },
      { text: '参加专家竞选（生肖竞选或号码竞选），并连续命中三期。' },
    ],
  },
  {
    title: '六合专家的好处？',
    intro: '专家可以在淘料市场发布心水，获得卖料收益和用户的打赏收益，所得收益可以提现。',
    rules: [
      {
        text: '卖料收益：用户购买您的心水所消费的金额，70.0%归您所有。',
        example: '例如：用户消费10元购买心水，您可获得7元。',
      },
      {
        text: '打赏收益：用户打赏给您的金额，70.0%归您所有。',
        example: '例如：用户打赏10元，您可获得7元。',
      },
    ],
  },
  {
    title: '六合专家注意事项',
    rules: [
      { text: '每期最多可同时发布3个彩种、12种玩法的心水；心水一经发布，不可修改。' },
      { text: '专家发布的心水会按战绩排名，展示在六合王、连胜榜和历史冠军榜单上。' },
      { text: '连续多期未命中的专家，其心水将暂停购买，直到再次连续命中两期后恢复。' },
      { text: '连续三期没有发布心水的专家，将被取消专家资格。' },
      { text: '开奖当晚20:30至21:35期间不能发布心水。' },
    ],
  },
  {
    title: '六合专家违规说明',
    rules: [
      { text: '同一人不得注册和经营多个专家账号。' },
      { text: '发布的心水中不得留下任何联系方式。' },
      { text: '不得在聊天室内发布广告，或攻击、辱骂他人。' },
    ],
  },
];
