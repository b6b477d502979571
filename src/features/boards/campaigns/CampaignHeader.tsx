/*
 * Draws the red head of a campaign's page: the play type, the lottery with its issues, a badge and
 * a ribbon for the state, and a way to the records once the campaign is over. Everything but the
 * id comes from the record passed in; the id is read from the route, so this must be rendered
 * inside the CampaignExpertDetail screen.
 */
import ribbon from '@assets/images/rule.png';
import { useNavigation } from '@react-navigation/native';
import { ImageBackground } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { CampaignRecord } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

/**
 * Shared by running and ended campaigns. The rules in CampaignRules state the same condition in
 * their own words, so a change here needs one there.
 */
const STANDARD = '当选标准：参与满3期中3期';

/**
 * The badge goes to the upper corner and the line onto the ribbon. A campaign that has not begun
 * gets a notice there instead of the standard.
 */
const states = {
  y: { badge: '进行中', line: STANDARD },
  n: { badge: '待开始', line: '本期竞选活动暂未开始，敬请期待！' },
  e: { badge: '已结束', line: STANDARD },
};

/** What is played in a campaign, over which issues, and what it takes to win it. */
export function CampaignHeader({ campaign }: { campaign: CampaignRecord }) {
  const navigation = useNavigation();
  const { campaignId } = useParams<'CampaignExpertDetail'>();
  const { predictionTypeName, gameTypeLongName, startIssue, endIssue, isInProgress } = campaign;
  // Undefined when the record carries no state, or one without an entry above; badge and ribbon
  // are then left out while title and issues still show.
  const state = isInProgress && states[isInProgress];
  return (
    <View style={styles.header}>
      {state && <Text style={[styles.corner, styles.badge]}>{state.badge}</Text>}
      <Text style={styles.title} numberOfLines={1} role="heading">
        <Text style={styles.faded}>{'////// '}</Text>
        {predictionTypeName}竞选
        <Text style={styles.faded}>{' //////'}</Text>
      </Text>
      <Text style={styles.issues} numberOfLines={1}>
        {gameTypeLongName} ({startIssue}期 - {endIssue}期)
      </Text>
      {state && (
        <ImageBackground source={ribbon} style={styles.ribbon}>
          <Text style={styles.standard}>{state.line}</Text>
        </ImageBackground>
      )}
      {isInProgress === 'e' && (
        <Touchable
          style={[styles.corner, styles.records]}
          role="button"
          throttle={1000}
          onPress={() => navigation.navigate('CampaignExpertRecords', { campaignId })}
        >
          <Text style={styles.recordsTitle}>历史记录</Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * Both corner pieces are positioned absolutely at the right edge, the badge 16 from the top and
 * the records button 20 from the bottom, so neither shifts the centred column.
 */
const styles = scaled({
  header: { height: 240, alignItems: 'center', justifyContent: 'center', gap: 8, backgroundColor: '#E8473F' },
  corner: { position: 'absolute', right: 0, borderTopLeftRadius: 24, borderBottomLeftRadius: 24 },
  badge: {
    top: 16,
    paddingHorizontal: 16,
    fontSize: 22,
    lineHeight: 40,
    color: colors.white,
    backgroundColor: '#FFFFFF33',
  },
  title: { fontSize: 40, lineHeight: 56, fontWeight: '700', color: colors.white },
  faded: { fontWeight: '400', color: '#FFFFFF66' },
  issues: { fontSize: 26, lineHeight: 36, color: colors.white },
  ribbon: { width: 525, height: 50, marginTop: 8, alignItems: 'center', justifyContent: 'center' },
  standard: { fontSize: 26, lineHeight: 36, fontWeight: '500', color: '#8A4B00' },
  records: { bottom: 20, paddingLeft: 14, paddingRight: 8, backgroundColor: colors.white },
  recordsTitle: { fontSize: 22, lineHeight: 44, color: '#E8473F' },
});
