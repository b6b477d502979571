/*
 * Puts one tab for each source above a single list. The route's parameters set the heading, the
 * kind and the first tab; from then on the chosen title picks the source.
 */
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Tabs } from '@/ui/tabs/Tabs';

import { sources } from './marked';
import { MineContentList } from './MineContentList';

/**
 * Titles double as keys, so two sources must not share one.
 */
const tabs = sources.map(({ title }) => ({ key: title, title }));

/** The newspapers and posts that the user keeps, or likes. */
export default function MineContentPage() {
  // Despite its name, initialTabIndex is the kind, 1 or 2. The index into sources is
  // initialSubTabIndex, from 0.
  const { initialTabIndex = 1, title = '我的收藏', initialSubTabIndex = 0 } = useParams<'MineContentPage'>();
  const [chosen, setChosen] = useState(sources[initialSubTabIndex].title);
  const source = sources.find(each => each.title === chosen) ?? sources[0];

  // Keying the list by tab mounts a new one at each switch, so no rows carry over.
  return (
    <CommonPageLayout title={title} showDivider scrollEnabled={false}>
      <Tabs tabs={tabs} chosen={chosen} onPress={setChosen} looks={looks} />
      <MineContentList key={chosen} kind={initialTabIndex} source={source} />
    </CommonPageLayout>
  );
}

const looks = scaled({ row: { marginBottom: 16 }, title: { color: colors.textFaint } });
