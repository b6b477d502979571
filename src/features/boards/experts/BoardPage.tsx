/*
 * Puts a board's content into the common layout, with a title and a button that leads to
 * `ExpertSearchScreen`.
 */
import { useNavigation } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

import { colors } from '@/lib/colors';
import { HeaderButton } from '@/ui/buttons/HeaderButton';
import { SearchIcon } from '@/ui/icons/icons';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { calculateResponsiveWidth } from '@/ui/sizing';

/** The frame of a board, from which experts can be searched by name. */
export function BoardPage({ title, children }: PropsWithChildren<{ title: string }>) {
  const navigation = useNavigation();
  const search = (
    <HeaderButton
      icon={<SearchIcon size={calculateResponsiveWidth(40)} color={colors.primary} />}
      title="搜索"
      onPress={() => navigation.navigate('ExpertSearchScreen')}
    />
  );
  // The layout's own scrolling is off because boards put lists in here that scroll themselves; a
  // virtualized list inside a scroll view of the same direction would lose its windowing.
  return (
    <CommonPageLayout title={title} rightComponent={search} scrollEnabled={false}>
      {children}
    </CommonPageLayout>
  );
}
