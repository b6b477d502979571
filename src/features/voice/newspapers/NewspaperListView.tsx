/*
 * Hands the submitted newspaper to the `onSubmitPost` callback among the route's parameters and
 * closes. Going back closes too, but restores the earlier lottery and reports nothing.
 */
import { useGoBack } from '@/ui/screens/useGoBack';
import { useParams } from '@/ui/screens/useParams';

import { OneNewspaperChooser } from './OneNewspaperChooser';
import { useLotteryBefore } from './useLotteryBefore';

/** Chooses the newspaper of a voice room that is being made. */
export default function NewspaperListView() {
  const { choseNewspaper, createChatRoomData, onSubmitPost } = useParams<'NewspaperListView'>();
  const restore = useLotteryBefore();
  const close = useGoBack();
  return (
    <OneNewspaperChooser
      choseNewspaper={choseNewspaper}
      onBack={() => {
        restore();
        close();
      }}
      onSubmit={choice => {
        // Without a choice the key is left out altogether, instead of being sent as null.
        onSubmitPost?.({ type: 'vchat', createChatRoomData, ...(choice && { choseNewspaper: choice }) });
        close();
      }}
    />
  );
}
