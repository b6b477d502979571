import DiscoverScreen from '@/features/discover/DiscoverScreen';
import { SocialMessageView } from '@/features/messages/SocialMessageView';

/** The messages are a feature of their own, and the last page of Discover. */
export default function DiscoverTab() {
  return <DiscoverScreen messages={SocialMessageView} />;
}
