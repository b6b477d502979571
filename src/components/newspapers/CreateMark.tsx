import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useRef, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperIssueItem } from '@/lib/records';
import { Touchable } from '@/ui/buttons/Touchable';
import { CreateIcon } from '@/ui/icons/icons';
import { useScrollWindow } from '@/ui/lists/WindowedScroll';
import { calculateResponsiveWidth, scaled, SCREEN_HEIGHT } from '@/ui/sizing';

import { isForNextDraw } from './galleryFields';

type Props = { paper: NewspaperIssueItem; title: string; onPress: () => void };

/** Lies over a newspaper's sheet and offers to write about it, as long as its draw is still to come. */
export const CreateMark = observer((props: Props) => (isForNextDraw(props.paper) ? <Mark {...props} /> : null));

/** Shows only on newspapers that begin in the upper half of the window: more would distract. */
function Mark({ title, onPress }: Props) {
  const window = useScrollWindow();
  const sheet = useRef<View>(null);
  const [isShown, show] = useState(false);
  const check = useCallback(() => {
    sheet.current?.measureInWindow((_x, top, _width, height) => show(top < SCREEN_HEIGHT / 2 && top + height > 0));
  }, []);
  useEffect(() => window?.subscribe(check), [window, check]);

  return (
    <View ref={sheet} style={styles.sheet} pointerEvents="box-none" onLayout={check}>
      {isShown && (
        <Touchable style={styles.button} throttle={1000} onPress={onPress} role="button" aria-label={`写${title}`}>
          <CreateIcon size={calculateResponsiveWidth(74)} />
        </Touchable>
      )}
    </View>
  );
}

const styles = scaled({
  sheet: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'flex-end' },
  button: { bottom: 30, borderRadius: 40, backgroundColor: colors.white },
});
