/*
 * A header button with a fixed icon that gives its action to whenSignedIn, so that callers need no
 * sign-in check of their own.
 */
import own from '@assets/taoliao/taoliao_apply_expert.png';
import { Image } from 'expo-image';

import { whenSignedIn } from '@/stores';
import { HeaderButton } from '@/ui/buttons/HeaderButton';
import { scaled } from '@/ui/sizing';

type Props = { title: string; onPress: () => void };

/** Leads members to what they have entered. */
export const OwnEntriesButton = ({ title, onPress }: Props) => (
  <HeaderButton icon={<Image source={own} style={styles.icon} />} title={title} onPress={() => whenSignedIn(onPress)} />
);

const styles = scaled({ icon: { width: 40, height: 40 } });
