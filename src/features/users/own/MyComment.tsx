/*
 * Offers two tabs of the user's own comments and gives the list the loader of the chosen one.
 */
import { useState } from 'react';

import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { Tabs } from '@/ui/tabs/Tabs';

import { OwnCommentList } from './OwnCommentList';
import { loadForumComments, loadIssueComments, type LoadOwnComments } from './ownComments';

/**
 * The chosen tab's key looks up its loader here, so both tables must use the same keys.
 */
const sources: Record<'图纸' | '论坛', LoadOwnComments> = { 图纸: loadIssueComments, 论坛: loadForumComments };
const tabs = [
  { key: '图纸', title: '六合图库' },
  { key: '论坛', title: '高手论坛' },
] as const;

/** What the user has written under newspapers and posts. */
export default function MyComment() {
  const [tab, setTab] = useState<keyof typeof sources>('图纸');
  // The key mounts a new list for each tab, which starts out with that tab's loader.
  return (
    <CommonPageLayout title="我的评论" showDivider scrollEnabled={false}>
      <Tabs tabs={tabs} chosen={tab} onPress={setTab} />
      <OwnCommentList key={tab} load={sources[tab]} />
    </CommonPageLayout>
  );
}
