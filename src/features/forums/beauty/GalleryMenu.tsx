import { useEffect, useState } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import type { GallerySeriesItem } from '@/lib/records';
import { useScrollWindow } from '@/ui/lists/WindowedScroll';
import { pt, scaled } from '@/ui/sizing';

import { BeautyExpandedMenu } from './BeautyExpandedMenu';
import { BeautyListMenu } from './BeautyListMenu';

type Props = { menuList: GallerySeriesItem[]; chosen?: string; onChoose: (series: GallerySeriesItem) => void };

/** The series in a row, and unfolded over the posts until one is chosen or the page moves on. */
export function GalleryMenu({ menuList, chosen, onChoose }: Props) {
  const [isExpanded, setExpanded] = useState(false);
  const window = useScrollWindow();
  useEffect(() => {
    if (!window) return;
    // Only scrolling down closes the menu: the page may still be moving up when it is opened.
    let before = window.offset;
    return window.subscribe(() => {
      if (window.offset > before) setExpanded(false);
      before = window.offset;
    });
  }, [window]);

  const choose = (series: GallerySeriesItem) => {
    setExpanded(false);
    onChoose(series);
  };
  return (
    <View style={styles.menu}>
      <BeautyListMenu
        menuList={menuList}
        defaultChose={chosen}
        isExpanded={isExpanded}
        onTabChanged={choose}
        onOpenMore={() => setExpanded(!isExpanded)}
      />
      <BeautyExpandedMenu menuList={menuList} visible={isExpanded} onItemPress={choose} />
    </View>
  );
}

const styles = scaled({
  menu: { minHeight: 88, borderBottomWidth: pt(1), borderBottomColor: colors.line, backgroundColor: colors.white },
});
