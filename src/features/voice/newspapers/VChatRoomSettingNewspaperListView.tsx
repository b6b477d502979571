/*
 * Carries the room's settings through as route parameters: they come in, and go back to
 * `VChatRoomSettingView` in full, with the new newspaper if one was submitted. Going back also
 * restores the earlier lottery.
 */
import { useRoute } from '@react-navigation/native';

import { RoomEndDialog } from '@/components/rooms/RoomEndDialog';
import { issueName } from '@/components/rooms/roomPaper';
import type { NewspaperIssueItem } from '@/lib/records';
import { replaceScreen } from '@/ui/screens/navigation';
import { useParams } from '@/ui/screens/useParams';

import { OneNewspaperChooser } from './OneNewspaperChooser';
import { useLotteryBefore } from './useLotteryBefore';

/**
 * Chooses the newspaper for a voice room's settings. The settings then replace this page, with all changes made before.
 */
export default function VChatRoomSettingNewspaperListView() {
  const route = useRoute();
  const settings = useParams<'VChatRoomSettingNewspaperListView'>();
  const restore = useLotteryBefore();
  return (
    <>
      <OneNewspaperChooser
        choseNewspaper={settings.choseNewspaper ?? settings.choseSeriesData}
        onBack={() => {
          restore();
          replaceScreen(route, 'VChatRoomSettingView', settings);
        }}
        onSubmit={choice => {
          // Without an issue name the page stays open, so the settings never get a bare series as
          // their newspaper.
          if (!issueName(choice)) return;
          // The choice comes after the spread, so it overrides the one that came in.
          replaceScreen(route, 'VChatRoomSettingView', { ...settings, choseNewspaper: choice as NewspaperIssueItem });
        }}
      />
      <RoomEndDialog />
    </>
  );
}
