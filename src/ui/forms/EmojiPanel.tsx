import { useLayoutEffect, useState } from 'react';
import { PixelRatio, View } from 'react-native';
import { EmojiKeyboard } from 'rn-emoji-keyboard';

import { colors } from '@/lib/colors';

import { scaled } from '../sizing';

const NAMES = {
  recently_used: '最近使用',
  smileys_emotion: '表情',
  people_body: '人物',
  animals_nature: '动物与自然',
  food_drink: '食物',
  travel_places: '旅行',
  activities: '活动',
  objects: '物品',
  symbols: '符号',
  flags: '旗帜',
  search: '搜索',
};

/** Points that the package keeps free at the end for its search bar, also without one. */
const SEARCH_MARGIN = 16;

/** Six of these stand in a row. */
const EMOJI = 28;
/** The package's letters grow with the system's, unlike the app's own. */
const DRAWN = EMOJI / PixelRatio.getFontScale();

/** Emoji to choose from, as high as a keyboard. */
export default function EmojiPanel({ onChoose }: { onChoose: (emoji: string) => void }) {
  // The package counts its columns once, by the first size that it is given.
  const [emojiSize, setEmojiSize] = useState(EMOJI);
  useLayoutEffect(() => setEmojiSize(DRAWN), []);
  return (
    <View style={styles.panel}>
      <EmojiKeyboard
        onEmojiSelected={({ emoji }) => onChoose(emoji)}
        emojiSize={emojiSize}
        enableRecentlyUsed
        enableSearchBar={false}
        allowMultipleSelections
        disableSafeArea
        categoryPosition="top"
        translation={NAMES}
        theme={{ container: colors.white, header: colors.textSoft, category: { iconActive: colors.primary } }}
        styles={{ container: { marginBottom: -SEARCH_MARGIN, borderRadius: 0, shadowOpacity: 0, elevation: 0 } }}
      />
    </View>
  );
}

const styles = scaled({ panel: { height: 600, overflow: 'hidden' } });
