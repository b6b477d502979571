/*
 * Lists the posts of the forum given in the route parameters and lets the user search them by
 * author or title. The typed text lives here, while the words actually searched for live in
 * `useCorpusPosts`, so typing alone requests nothing. Submitting trims the text, moves the list to
 * its top and hands the words to the hook, whose pages feed the list.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import type { FlatList } from 'react-native';

import { ExpertForumListItem } from '@/components/posts/ExpertForumListItem';
import { CommonString } from '@/lib/constants';
import type { ForumPostRecord } from '@/lib/records';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';

import { CorpusSearchBar } from './CorpusSearchBar';
import { useCorpusPosts } from './useCorpusPosts';

/** What was written in one forum of the corpus. */
export default function CorpusListView() {
  const navigation = useNavigation();
  // Without parameters `forumId` is undefined, and the hook then leaves it out of its query.
  const { forumId, forumName } = useParams<'CorpusListView'>().data ?? {};
  const list = useRef<FlatList<ForumPostRecord>>(null);
  const [text, setText] = useState('');
  const { pages, words, search } = useCorpusPosts(forumId);

  // The jump comes first and isn't animated, so the results are read from the top. Searching for
  // the same words again refreshes the list.
  const begin = (wanted: string) => {
    list.current?.scrollToOffset({ offset: 0, animated: false });
    search(wanted);
  };
  useOnReturn(pages.revisit);
  const changeText = (changed: string) => {
    setText(changed);
    // Clearing the text keeps the found posts. If none were found, all posts show again.
    if (!changed && words && !pages.rows.length) search('');
  };
  const open = ({ postId, postUserId }: ForumPostRecord) =>
    navigation.navigate('BBSUserPublicDetail', { postId, postUserId });

  return (
    <CommonPageLayout title={forumName} scrollEnabled={false}>
      <CorpusSearchBar
        placeholder="搜寻作者或标题"
        text={text}
        onChangeText={changeText}
        onSearch={() => begin(text.trim())}
      />
      <PageList
        ref={list}
        pages={pages}
        failedText="数据异常"
        emptyText={words ? '未搜到相关的内容，请重新输入' : CommonString.NoDataText}
        contentContainerStyle={styles.posts}
        renderItem={({ item }) => <ExpertForumListItem data={item} onGalleryClick={open} />}
      />
    </CommonPageLayout>
  );
}

const styles = scaled({ posts: { paddingTop: 20, gap: 20 } });
