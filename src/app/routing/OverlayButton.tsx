import { makeAutoObservable } from 'mobx';
import { observer } from 'mobx-react-lite';

import { emitEvent } from '@/lib/events';
import { Touchable } from '@/ui/buttons/Touchable';
import { scaled, useStatusBarHeight } from '@/ui/sizing';

/** Whether the button back to the room shows over the other screens. */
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

/** Covers the back button of screens that were opened from a room, and leads straight back to the room. */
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
