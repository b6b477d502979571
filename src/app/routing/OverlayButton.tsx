import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';

import { emitEvent } from '@/lib/events';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled, useStatusBarHeight } from '@/ui/sizing';

/** Says whether the way back to the room lies over the other screens. */
class OverlayControl {
  isVisible = false;

  constructor() {
    makeAutoObservable(this, {}, { autoBind: true });
  }

  showOverlayButton() {
    this.isVisible = true;
  }

  hideOverlayButton() {
    this.isVisible = false;
  }
}

export const overlayControl = new OverlayControl();

/** Lies over the back button of whatever was opened from a room: it leads to the room at once, however far it is. */
export const OverlayButton = observer(function OverlayButton() {
  const top = useStatusBarHeight();
  if (!overlayControl.isVisible) return null;
  const goBack = () => {
    overlayControl.hideOverlayButton();
    emitEvent('closeVChat');
    emitEvent('closeChat');
  };
  return <Touchable exact style={[styles.area, { top }]} role="button" aria-label="回到房间" onPress={goBack} />;
});

const styles = scaled({ area: { position: 'absolute', left: 0, width: 200, height: 100, zIndex: 9999 } });
