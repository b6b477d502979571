import { Switch as SystemSwitch, type SwitchProps } from 'react-native';

import { colors } from '@/lib/colors';

type Props = Pick<SwitchProps, 'value' | 'disabled' | 'onValueChange'> & { 'aria-label': string };

/** Turns something on and off. */
export const Switch = (props: Props) => (
  <SystemSwitch
    {...props}
    trackColor={{ true: colors.primary, false: colors.line }}
    thumbColor={colors.white}
    {...WEB_THUMB}
  />
);

/** Browsers colour the thumb of a switch that is on by a property of their own. */
const WEB_THUMB: object = { activeThumbColor: colors.white };
