/*
 * Shows the available avatars in a grid, previews the one that is tapped and saves it. `current`
 * is the avatar at mount and `chosen` the selection; comparing the two enables the button and
 * decides how the chosen cell is marked. During loading a spinner takes the place of the grid, the
 * preview and the button. When there are no avatars to show, the preview stays and `NoContent`
 * offers another try.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';

import { Avatar } from '@/components/people/Avatar';
import { colors } from '@/lib/colors';
import { loadAvatars, updateAvatar } from '@/services/accountCalls';
import { UserStore } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { NoContent } from '@/ui/lists/NoContent';
import { useLoad } from '@/ui/lists/useLoad';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { scaled } from '@/ui/sizing';
import { Spinner } from '@/ui/Spinner';
import { Text } from '@/ui/Text';

import { useRecordSave } from './useRecordSave';

/** A choice among the site's own avatars. */
export default function ModifyUserPictureView() {
  // Kept as state so that it holds its first value. Read afresh from the store, it could change
  // after a save and alter the button and the marks before the screen closes.
  const [current] = useState(UserStore.userInfo.avatar ?? '');
  // Starts as the avatar in use, so the preview has a picture before anything is tapped.
  const [chosen, setChosen] = useState(current);
  const avatars = useLoad(loadAvatars);
  // Tapping the avatar in use again makes this false, so the button is enabled only for a
  // different picture.
  const isChanged = chosen !== current;
  // No `check` is passed, because the disabled button already holds back an unchanged choice.
  const save = useRecordSave({ send: () => updateAvatar(chosen), failed: '修改失败', closeAfter: 200 });

  return (
    <CommonPageLayout title="修改头像" scrollEnabled={false} contentBackgroundColor={colors.white}>
      {avatars.loading ? (
        <Spinner size="large" style={styles.spinner} />
      ) : (
        <>
          <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
            <Avatar path={chosen} size={200} style={styles.preview} alt="所选头像" />
            {avatars.data?.length ? (
              <View style={styles.grid}>
                {avatars.data.map((path, index) => (
                  <Choice
                    key={index}
                    label={`头像${index + 1}`}
                    path={path}
                    isChosen={path === chosen}
                    isCurrent={path === current}
                    onPress={() => setChosen(path)}
                  />
                ))}
              </View>
            ) : (
              <NoContent {...avatars} failedText="获取头像列表失败" onRetry={avatars.reload} />
            )}
          </ScrollView>
          <BottomBar style={styles.foot}>
            <Button
              title="确定更换"
              onPress={save.submit}
              isReady={isChanged}
              restingColor={colors.field}
              disabled={!isChanged}
              busy={save.sending}
              titleStyle={!isChanged && styles.resting}
            />
          </BottomBar>
        </>
      )}
    </CommonPageLayout>
  );
}

/**
 * `isCurrent` has an effect only together with `isChosen`. Both come from comparing paths, so a
 * path that is listed twice is marked in both places.
 */
type ChoiceProps = { label: string; path: string; isChosen: boolean; isCurrent: boolean; onPress: () => void };

/**
 * One cell of the grid, which leaves the selection to its parent. When chosen, the avatar already
 * in use gets a grey border and a dot, another one a border in the primary colour and a tick. An
 * unchosen cell has neither border nor badge, even if it is the avatar in use.
 */
function Choice({ label, path, isChosen, isCurrent, onPress }: ChoiceProps) {
  return (
    <View style={styles.cell}>
      <Touchable onPress={onPress} role="radio" aria-checked={isChosen} aria-label={label}>
        <Avatar path={path} size={160} style={isChosen && (isCurrent ? styles.current : styles.chosen)} />
        {isChosen && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{isCurrent ? '●' : '✓'}</Text>
          </View>
        )}
      </Touchable>
    </View>
  );
}

/**
 * A cell takes 33.33% of the width, so three fill a row and the fourth wraps. The badge is
 * positioned absolutely and lies over the avatar's corner without moving it.
 */
const styles = scaled({
  spinner: { flex: 1 },
  content: { paddingVertical: 40 },
  preview: { alignSelf: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingTop: 24, paddingHorizontal: 32 },
  cell: { width: '33.33%', alignItems: 'center', paddingVertical: 20 },
  current: { borderWidth: 4, borderColor: '#656565' },
  chosen: { borderWidth: 4, borderColor: colors.primary },
  badge: {
    position: 'absolute',
    right: 4,
    bottom: 4,
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: colors.white,
    borderRadius: 20,
    backgroundColor: colors.primary,
  },
  badgeText: { fontSize: 20, lineHeight: 30, fontWeight: '700', color: colors.white },
  foot: { paddingVertical: 20, paddingHorizontal: 32 },
  resting: { color: '#AEAEB1' },
});
