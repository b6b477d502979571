/*
 * Shows the row of series with a line below it and, if there are any, the chips of the feed as one
 * text. The feed owns the choice: a tap goes out through `onSelect`, and the series marked in the
 * feed is pushed back into the row through its ref.
 */
import { observer } from 'mobx-react-lite';
import { type ComponentProps, useEffect, useRef } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { NewspaperSeries } from '@/lib/records';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { ComponentListMenu, type ListMenuHandle } from './ComponentListMenu';
import type { NewspaperFeed } from './NewspaperFeed';

type Props = Pick<ComponentProps<typeof ComponentListMenu>, 'showMenuTopRadius'> & {
  newspapers: NewspaperFeed;
  onSelect: (series: NewspaperSeries) => void;
  onOpenFilter: () => void;
};

/** The series above the newspapers, and what the last filter asked for. */
export const NewspaperMenu = observer(function NewspaperMenu({ newspapers, onSelect, onOpenFilter, ...look }: Props) {
  const { menu, marked, chips } = newspapers;
  const row = useRef<ListMenuHandle>(null);
  // While the menu is empty there is no row and the ref is null, so the call is skipped. `menu` is
  // a dependency so that the effect runs again once the row exists, even if `marked` is still the
  // same.
  useEffect(() => row.current?.changeTab(marked, true), [marked, menu]);

  // The chips are compared with 0 because a bare `chips.length` would render the number 0 outside
  // a `Text`, which React Native refuses.
  return (
    <View>
      {menu.length === 0 ? (
        <View style={styles.room} />
      ) : (
        <ComponentListMenu
          {...look}
          ref={row}
          menuList={menu}
          menuType="more"
          onTabChanged={onSelect}
          onOpenMore={onOpenFilter}
          defaultChose={marked}
        />
      )}
      <View style={styles.line} />
      {chips.length > 0 && <Text style={styles.chips}>{chips.join(' ')}</Text>}
    </View>
  );
});

const styles = scaled({
  // As high as the menu, so that the newspapers keep their places when it comes.
  room: { height: 82, backgroundColor: colors.white, borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  line: { height: 1, backgroundColor: colors.line },
  chips: { paddingTop: 14, paddingHorizontal: 20, fontSize: 26, color: colors.textSoft },
});
