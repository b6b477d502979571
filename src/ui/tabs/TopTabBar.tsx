/*
 * Draws the navigator's routes as titles in Tabs and turns a press into a tabPress event, then a
 * navigation. The swipe position feeds both the chosen title and the line's opacity.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';

import { useNearestTab } from '@/platform/nearestTab';

import { type TabLooks, Tabs } from './Tabs';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'> & { looks?: TabLooks };

/** The titles of swiped tabs. The line follows the finger. */
export function TopTabBar({ state, descriptors, navigation, position, looks }: Props) {
  const { routes, index: focused } = state;
  const nearest = useNearestTab(focused, position);

  const press = (key: string) => {
    const route = routes.find(candidate => candidate.key === key);
    // Emitted for the focused tab too, so listeners hear a repeated press; preventing the default
    // stops the navigation below.
    const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
    if (route && key !== routes[focused]?.key && !event.defaultPrevented) navigation.navigate(route.name);
  };

  // At position 1.25 the line's opacity is 0.75 for tab 1, 0.25 for tab 2 and, through the clamp,
  // 0 for others.
  return (
    <Tabs
      tabs={routes.map(({ key, name }) => ({ key, title: descriptors[key]?.options.title ?? name }))}
      chosen={routes[nearest]?.key}
      onPress={press}
      looks={looks}
      lineOpacity={index =>
        position.interpolate({
          inputRange: [index - 1, index, index + 1],
          outputRange: [0, 1, 0],
          extrapolate: 'clamp',
        })
      }
    />
  );
}
