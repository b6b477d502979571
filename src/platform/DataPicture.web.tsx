import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { DataPictureProps } from './DataPicture';

/** A plain `img`: expo-image searches and copies the whole text each time it is drawn, and long lists stumble over it. */
export function DataPicture({ picture, defaultImage, style, contentFit, alt = '', onLoad }: DataPictureProps) {
  return (
    <View style={[style as ViewStyle, styles.frame]}>
      <img
        // In a browser a built-in picture turned into a text is its address.
        src={picture || String(defaultImage)}
        alt={alt}
        // Drawn together with its frame, not a moment later.
        decoding="sync"
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
        onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => {
          if (picture) onLoad?.({ width, height });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
