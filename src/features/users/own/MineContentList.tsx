import { observer } from 'mobx-react-lite';

import { colors } from '@/lib/colors';
import { MarkStore, UserStore } from '@/stores';
import { useOnReturn } from '@/ui/hooks/useOnReturn';
import { PageList } from '@/ui/lists/PageList';
import { usePages } from '@/ui/lists/usePages';
import { scaled } from '@/ui/sizing';

import { EmptyView } from './EmptyView';
import type { Marked, MarkedSource, MarkKind } from './marked';
import { MineCollectListItem } from './MineCollectListItem';
import { MineLikeListItem } from './MineLikeListItem';

type Props = { kind: MarkKind; source: MarkedSource };

/** One kind of things that the user keeps or likes. */
export const MineContentList = observer(function MineContentList({ kind, source }: Props) {
  const { writer } = UserStore;
  const pages = usePages(page => source.load(kind, page), { key: writer, keyOf: ({ id }) => id || undefined });
  useOnReturn(pages.revisit);

  /** Hides what is no longer liked or kept because of a change on another screen. */
  const isStillMarked = ({ flag, id }: Marked) => {
    const target = { flag, id, ref: '' };
    return (kind === 1 ? MarkStore.favouriteOf(target, {}) : MarkStore.likeOf(target, {})).isOn !== false;
  };
  const rows = writer ? pages.rows.filter(isStillMarked) : pages.rows;

  // The service refuses guests, for whom the list is simply empty.
  const isRefusedGuest = !writer && !(pages.failure instanceof Error);
  const word = kind === 1 ? '收藏' : writer ? '喜欢' : '最近浏览';
  const Item = kind === 1 ? MineCollectListItem : MineLikeListItem;
  return (
    <PageList
      pages={{ ...pages, rows, failed: pages.failed && !isRefusedGuest }}
      style={styles.list}
      renderItem={({ item }) => <Item row={item} />}
      empty={
        <EmptyView
          text={`目前没有${word}的${source.noun}，去看看吧！`}
          buttonText="去看看"
          onButtonPress={source.seek}
        />
      }
    />
  );
});

const styles = scaled({ list: { flex: 1, backgroundColor: colors.white } });
