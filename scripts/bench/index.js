/** What React Native itself costs: one text, and a plain list as long as the one that the app scrolls through. */
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { FlatList, Text, View } from 'react-native';

const rows = Array.from({ length: 500 }, (_, index) => index);
const row = { height: 340, flexDirection: 'row', gap: 10, padding: 10 };
const card = { flex: 1, backgroundColor: '#EEEEEE' };

const Bare = () =>
  createElement(FlatList, {
    data: rows,
    ListHeaderComponent: createElement(Text, null, 'Ready'),
    renderItem: ({ item }) =>
      createElement(
        View,
        { style: row },
        [0, 1].map(side => createElement(View, { key: side, style: card }, createElement(Text, null, 2 * item + side))),
      ),
  });

registerRootComponent(Bare);
