import { Image } from 'expo-image';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import type { DataPictureProps } from './DataPicture';

/** A plain `img`: expo-image searches and copies the whole text each time it is drawn, and long lists stumble over it. */
export function DataPicture({ picture, defaultImage, style, contentFit, alt = '', onLoad }: DataPictureProps) {
  if (!picture) return <Image source={defaultImage} style={style} contentFit={contentFit} alt={alt} />;
  return (
    <View style={[style as ViewStyle, styles.frame]}>
      <img
        src={picture}
        alt={alt}
        // Drawn together with its frame, not a moment later.
        decoding="sync"
        style={{ position: 'absolute', width: '100%', height: '100%', objectFit: contentFit }}
        onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) => onLoad?.({ width, height })}
      />
    </View>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
