/*
 * Shows the bar at the foot of a running campaign, with a button that either opens the entry form
 * or says that the user has taken part. Only an isParticipated of 'n' opens the way; a missing
 * value counts as entered.
 */
import { useNavigation } from '@react-navigation/native';

import type { CampaignRecord } from '@/lib/records';
import { Button } from '@/ui/buttons/Button';
import { BottomBar } from '@/ui/screens/BottomBar';
import { scaled } from '@/ui/sizing';

/** The way into a campaign that runs, once for each issue. */
export function ParticipationBar({ campaign }: { campaign: CampaignRecord }) {
  const navigation = useNavigation();
  // The whole record is passed, since the form reads play type, names and current issue from it.
  // The key must stay spelled as the form reads it.
  const enter = () => navigation.navigate('SpecialCodeElection', { dataScurce: campaign });
  return (
    <BottomBar style={styles.bar}>
      {campaign.isParticipated === 'n' ? (
        <Button title="立即参与" style={styles.button} throttle={1000} onPress={enter} />
      ) : (
        <Button title="已参与竞技" style={[styles.button, styles.entered]} disabled />
      )}
    </BottomBar>
  );
}

const styles = scaled({
  bar: { height: 120, alignItems: 'center', justifyContent: 'center' },
  button: { width: 600, height: 80 },
  entered: { opacity: 0.6 },
});
