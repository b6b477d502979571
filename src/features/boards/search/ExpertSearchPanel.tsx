import { useState } from 'react';
import { Keyboard } from 'react-native';

import { colors } from '@/lib/colors';
import { Touchable } from '@/ui/buttons/Touchable';
import { SearchField } from '@/ui/forms/SearchField';
import { SearchIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';

import { FoundExperts } from './FoundExperts';
import { RecommendedExperts } from './RecommendedExperts';

/** A field for a name, and below it whom that finds; until something is typed, whom the site recommends. */
export function ExpertSearchPanel() {
  /** A new object for each search, so that the same words search again. */
  const [wanted, setWanted] = useState({ nickname: '', time: 0 });
  const search = (nickname: string) => setWanted({ nickname, time: performance.now() });
  const submit = () => {
    Keyboard.dismiss();
    search(wanted.nickname);
  };

  return (
    <>
      <SearchField
        canClear
        placeholder="搜寻用户"
        value={wanted.nickname}
        onChangeText={search}
        onSubmit={submit}
        start={
          <Touchable role="button" aria-label="搜索" onPress={submit}>
            <SearchIcon size={calculateResponsiveWidth(60)} />
          </Touchable>
        }
        style={styles.field}
      />
      {wanted.nickname.trim() ? <FoundExperts wanted={wanted} /> : <RecommendedExperts />}
    </>
  );
}

const styles = scaled({ field: { margin: 20, backgroundColor: colors.white } });
