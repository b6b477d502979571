/*
 * Writes out the rules of a campaign as one card of numbered paragraphs, followed by room for the
 * system bar.
 */
import { colors } from '@/lib/colors';
import type { CampaignRecord } from '@/lib/records';
import { SystemBarRoom } from '@/ui/screens/SystemBarRoom';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Only the first rule depends on the campaign; the others are fixed text, including the limit of 3
 * picks, which the entry form takes from the play type instead.
 */
const rulesOf = (lottery: string, startIssue: string, endIssue: string) => [
  `本次竞选以${lottery}官方开奖结果为准，竞选期数为第${startIssue}期至第${endIssue}期。`,
  '本次为特肖竞选：每期可从十二生肖中最多选择3个，提交后不可更改；所选生肖中有当期特码的生肖，即为中奖。',
  '参与满3期并且3期全部中奖的用户，方可获得专家资格。',
  '开奖日21:00后不可再参与当期竞选，当期开奖后开放下一期。',
  '竞选最后一期当天由系统结算并授予专家资格，获得资格的用户在竞选结果页公布；当晚24:00起，可通过淘料市场的申请专家入口立即成为专家。',
  '昵称含有辱骂或广告内容的用户，不得参与竞选，已获得的资格一并取消。',
  '本次竞选活动的最终解释权归星河苑所有。',
];

export function CampaignRules({ campaign }: { campaign: CampaignRecord }) {
  // These defaults step in for undefined alone. An empty string or null from the record would be
  // printed as it is.
  const { gameTypeLongName = '澳门六合彩', startIssue = '274', endIssue = '276' } = campaign;
  const rules = rulesOf(gameTypeLongName, startIssue, endIssue);
  return (
    <>
      <Text style={styles.card}>{rules.map((rule, index) => `${index + 1}. ${rule}`).join('\n\n')}</Text>
      <SystemBarRoom />
    </>
  );
}

const styles = scaled({
  card: {
    margin: 20,
    padding: 28,
    borderRadius: 16,
    fontSize: 32,
    lineHeight: 44,
    color: colors.textSoft,
    backgroundColor: colors.white,
  },
});
