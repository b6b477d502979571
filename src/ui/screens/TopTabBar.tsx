/*
 * Draws one pressable title per route of a swiped navigator, from two measures of where it stands.
 * `state.index` decides whether a press navigates. The animated `position` fades the lines, and
 * `useNearestTab` takes both to choose the title that looks focused.
 */
import type { MaterialTopTabBarProps } from '@react-navigation/material-top-tabs';
import { Animated, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';

import { useNearestTab } from '@/platform/nearestTab';

import { Touchable } from '../buttons/Touchable';
import { Text } from '../Text';

type Props = Pick<MaterialTopTabBarProps, 'state' | 'descriptors' | 'navigation' | 'position'> & {
  looks: {
    row: StyleProp<ViewStyle>;
    tab?: StyleProp<ViewStyle>;
    title: StyleProp<TextStyle>;
    /** Over the title's own style. */
    focusedTitle: StyleProp<TextStyle>;
    /** Marks the focused tab; it stands below the title. */
    line: StyleProp<ViewStyle>;
  };
};

/** The titles of swiped tabs. Each screen draws them in its own look. */
export function TopTabBar({ state, descriptors, navigation, position, looks }: Props) {
  const nearest = useNearestTab(state.index, position);

  // A press on the focused tab still emits `tabPress`, so listeners hear of it, but doesn't
  // navigate. A listener that calls `preventDefault` keeps the tab from changing. The event goes
  // to the route's key, the navigation to its name.
  const press = (target: string, name: string, isFocused: boolean) => {
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (!isFocused && !event.defaultPrevented) navigation.navigate(name);
  };

  return (
    <View style={looks.row} role="tablist">
      {state.routes.map(({ key, name }, index) => {
        // The title switches at once, while its line fades: at position 1.25 the lines of tabs 1
        // and 2 have opacity 0.75 and 0.25, and clamping holds the others at 0.
        const isNearest = index === nearest;
        // The line follows the finger.
        const opacity = position.interpolate({
          inputRange: [index - 1, index, index + 1],
          outputRange: [0, 1, 0],
          extrapolate: 'clamp',
        });
        return (
          <Touchable
            key={key}
            style={looks.tab}
            role="tab"
            aria-selected={isNearest}
            onPress={() => press(key, name, index === state.index)}
          >
            <Text style={[looks.title, isNearest && looks.focusedTitle]}>
              {descriptors[key]?.options.title ?? name}
            </Text>
            <Animated.View style={[looks.line, { opacity }]} />
          </Touchable>
        );
      })}
    </View>
  );
}
