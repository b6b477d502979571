import { type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';

import { colors } from '@/lib/colors';

import { CustomBackButton } from '../buttons/CustomBackButton';
import { calculateResponsiveWidth, pt, scaled, useStatusBarHeight } from '../sizing';
import { Text } from '../Text';
import { SystemBarRoom } from './SystemBarRoom';
import { useGoBack } from './useGoBack';

export type PageLayoutProps = {
  title?: string;
  /** In design units. */
  titleSize?: number;
  showBackButton?: boolean;
  /** In place of going back one screen. */
  onBack?: () => void;
  rightComponent?: ReactNode;
  /** In place of the whole built-in header. */
  headerComponent?: ReactNode;
  showHeader?: boolean;
  children?: ReactNode;
  headerBackgroundColor?: string;
  contentBackgroundColor?: string;
  showDivider?: boolean;
  /**
   * False for screens that hold a list of their own. The page runs on under the system's buttons: what stands at its end
   * keeps clear of them, as `ListEnd`, `KeyboardScroll` and `BottomBar` do, or ends with a `SystemBarRoom`.
   */
  scrollEnabled?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
};

/** The frame of nearly every screen: room for the status bar, a header, and the content. */
export function CommonPageLayout({
  title,
  titleSize = 40,
  showBackButton = true,
  onBack,
  rightComponent,
  headerComponent,
  showHeader = true,
  children,
  headerBackgroundColor = colors.white,
  contentBackgroundColor = colors.page,
  showDivider = false,
  scrollEnabled = true,
  contentContainerStyle,
}: PageLayoutProps) {
  const [rightWidth, setRightWidth] = useState(0);
  const statusBar = { height: useStatusBarHeight(), backgroundColor: headerBackgroundColor };
  const close = useGoBack();
  const goBack = onBack ?? close;
  const size = calculateResponsiveWidth(titleSize);

  const header = headerComponent ?? (
    <View style={[styles.header, { backgroundColor: headerBackgroundColor }]}>
      {!!title && (
        <Text
          style={[
            styles.title,
            { fontSize: size, lineHeight: size * 1.35, paddingHorizontal: Math.max(BACK_ROOM, rightWidth + EDGE) },
          ]}
          numberOfLines={1}
          role="heading"
        >
          {title}
        </Text>
      )}
      {showBackButton && <CustomBackButton onPress={goBack} style={styles.back} />}
      {rightComponent && (
        <View style={styles.right} onLayout={({ nativeEvent }) => setRightWidth(nativeEvent.layout.width)}>
          {rightComponent}
        </View>
      )}
    </View>
  );

  return (
    <View style={[styles.page, { backgroundColor: contentBackgroundColor }]}>
      <View style={statusBar} />
      {showHeader && header}
      {showHeader && showDivider && <View style={styles.divider} />}
      {scrollEnabled ? (
        <ScrollView
          style={styles.content}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={[styles.scrolled, contentContainerStyle]}
        >
          {children}
          <SystemBarRoom />
        </ScrollView>
      ) : (
        <View style={[styles.content, contentContainerStyle]}>{children}</View>
      )}
    </View>
  );
}

/** What the title leaves free on both sides: the room of the back button, or of a wider component at the right. */
const BACK_ROOM = calculateResponsiveWidth(100);
const EDGE = calculateResponsiveWidth(30);

const styles = scaled({
  page: { flex: 1 },
  header: { height: 80, justifyContent: 'center', zIndex: 1 },
  title: { textAlign: 'center', fontWeight: '600', color: colors.text },
  back: { position: 'absolute', left: 20, top: 10, marginLeft: 0 },
  right: { position: 'absolute', right: 20, top: 10, height: 60, justifyContent: 'center' },
  divider: { height: pt(1), backgroundColor: colors.line },
  content: { flex: 1 },
  scrolled: { paddingBottom: 40 },
});
