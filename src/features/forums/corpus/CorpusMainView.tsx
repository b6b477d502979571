/*
 * Shows the forums of the chosen lottery for one year, three to a row, and opens one in
 * `CorpusListView`. Two filters work together: `asked` describes the request to the service, and
 * `wanted` narrows the loaded forums by name on the device. A search normally changes only
 * `wanted`, while choosing a year makes a new request that carries the typed text along.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import { colors } from '@/lib/colors';
import { CommonString } from '@/lib/constants';
import { LotteryStore } from '@/stores';
import { Touchable } from '@/ui/buttons/Touchable';
import { BottomPicker } from '@/ui/dialogs/BottomPicker';
import { PageList } from '@/ui/lists/PageList';
import { useLoad } from '@/ui/lists/useLoad';
import { wholeList } from '@/ui/lists/wholeList';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { CorpusSearchBar } from './CorpusSearchBar';
import { getCorpusForumList } from './getCorpusForumList';
import { SeriesButton } from './SeriesButton';

/**
 * Counts the current year too: in 2024 the choices run from 2024年 down to 2020年.
 */
const YEARS = 5;
const NOT_FOUND = '未搜到相关的内容，请重新输入';

/** The forums that keep what was written about a lottery in one year. */
export default observer(function CorpusMainView() {
  const navigation = useNavigation();
  // The initializer runs once, so the list of years stays the same while the screen is mounted.
  const [years] = useState(() => Array.from({ length: YEARS }, (_, ago) => `${new Date().getFullYear() - ago}年`));
  const [picking, setPicking] = useState(false);
  const [text, setText] = useState('');
  /** Filters the loaded forums by their names. It takes the typed text only when a search starts. */
  const [wanted, setWanted] = useState('');
  // `time` sets a repeated choice of the same year apart from the one before, as `asked` is also
  // what `useLoad` gets as its second argument.
  const [asked, setAsked] = useState({ year: years[0]!, forumName: '', time: 0 });

  // Read from the store while an observer renders, so choosing another lottery renders the screen
  // again. 0 is sent when none is chosen.
  const { gameType = 0 } = LotteryStore.choseGameType ?? {};
  // `parseInt` stops at the first character that isn't a digit, so "2024年" becomes 2024.
  const forums = useLoad(() => getCorpusForumList(gameType, parseInt(asked.year, 10), asked.forumName), asked);
  // An empty `wanted` is part of every name and keeps all forums. A forum without a name counts as
  // ''.
  const shown = (forums.data ?? []).filter(({ forumName = '' }) => forumName.includes(wanted));

  const search = (words: string) => {
    setWanted(words);
    // The last request had other words and found nothing, so the whole year is loaded.
    if (asked.forumName && !forums.data?.length) setAsked({ ...asked, forumName: '' });
  };
  // Emptying the field drops the filter at once; other changes wait until the search is submitted.
  const changeText = (changed: string) => {
    setText(changed);
    if (!changed) search('');
  };
  /** Chooses a year; the current one is reloaded. */
  const sendChoseYear = (year: string) => {
    setPicking(false);
    // The typed text goes into the request instead, so the filter on the device starts empty for
    // the new year.
    setWanted('');
    setAsked({ year, forumName: text, time: Date.now() });
  };

  return (
    <CommonPageLayout
      title="资料大全"
      scrollEnabled={false}
      rightComponent={
        <Touchable role="button" aria-label="選擇年份" onPress={() => setPicking(true)}>
          <Text style={styles.year}>{asked.year}</Text>
        </Touchable>
      }
    >
      <CorpusSearchBar
        placeholder="搜寻相关标题文章"
        text={text}
        onChangeText={changeText}
        onSearch={() => search(text.trim())}
      />
      <PageList
        pages={wholeList(shown, forums)}
        failedText="数据异常"
        emptyText={wanted ? NOT_FOUND : CommonString.NoDataText}
        numColumns={3}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.rows}
        renderItem={({ item }) => (
          <SeriesButton data={item} onPress={() => navigation.navigate('CorpusListView', { data: item })} />
        )}
      />
      <BottomPicker
        visible={picking}
        title="選擇年份"
        data={years}
        selectedValue={asked.year}
        onConfirm={sendChoseYear}
        onCancel={() => setPicking(false)}
      />
    </CommonPageLayout>
  );
});

const styles = scaled({
  year: { fontSize: 28, lineHeight: 38, fontWeight: '600', color: colors.primary },
  rows: { padding: 20, gap: 16 },
  row: { gap: 16 },
});
