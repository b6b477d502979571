/*
 * Draws one task with its picture, words, points and a button that leads to the screen for it. The
 * task's name drives everything: it is looked up in the pictures here and in the texts of checkin,
 * and it picks the destination. A name that none of them knows still gives a complete row.
 */
import post from '@assets/growth/task_post.png';
import vote from '@assets/growth/task_vote.png';
import favorite from '@assets/images/favorite.png';
import gift from '@assets/images/gift.png';
import like from '@assets/images/good.png';
import invite from '@assets/images/invite_friend.png';
import comment from '@assets/images/reviews.png';
import { useNavigation } from '@react-navigation/native';
import { Image } from 'expo-image';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { goHome } from '@/ui/screens/navigation';
import { pt, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { getTaskButtonText, getTaskDescByName, type PointTask } from './checkin';

/**
 * The keys must match the names in the configuration and those of the texts in checkin. A name
 * without an entry gets the gift picture.
 */
const pictures = new Map([
  ['reg_invite', invite],
  ['do_post', post],
  ['do_like', like],
  ['do_comment', comment],
  ['do_vote', vote],
  ['do_favorite', favorite],
]);

/** Something that brings points, and the way to where it is done. */
export function TaskRow({ task: { name, content, points }, isFirst }: { task: PointTask; isFirst: boolean }) {
  const navigation = useNavigation();
  const handleTaskAction = () => {
    // The last branch takes do_post, do_like, do_comment and do_favorite, and also unknown names,
    // so a new kind of task opens the forum unless it gets a branch of its own.
    if (name === 'reg_invite') navigation.navigate('MyPromotion');
    else if (name === 'do_vote') goHome();
    else navigation.navigate('ExpertForumScreen');
  };
  // The content is turned into a boolean first, because an empty string would otherwise be left as
  // a bare child of a View, and React Native wants text inside Text.
  return (
    <View style={[styles.row, !isFirst && styles.line]}>
      <Image source={pictures.get(name) ?? gift} style={styles.picture} />
      <View style={styles.words}>
        <Text style={styles.title} numberOfLines={2}>
          {getTaskDescByName(name)}
          <Text style={styles.points}>+{points}积分</Text>
        </Text>
        {!!content && <Text style={styles.content}>{content}</Text>}
      </View>
      <Button
        look="quiet"
        title={getTaskButtonText(name)}
        onPress={handleTaskAction}
        style={styles.button}
        titleStyle={styles.buttonTitle}
      />
    </View>
  );
}

const styles = scaled({
  row: { minHeight: 136, paddingVertical: 24, flexDirection: 'row', alignItems: 'center', gap: 20 },
  line: { borderTopWidth: pt(1), borderColor: colors.field },
  picture: { width: 80, height: 80 },
  words: { flex: 1, gap: 4 },
  title: { fontSize: 30, lineHeight: 42, fontWeight: '500', color: colors.text },
  points: { fontSize: 28, fontWeight: '600', color: colors.accent },
  content: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
  button: { height: 60, paddingHorizontal: 28, backgroundColor: '#E9FAEE' },
  buttonTitle: { fontSize: 26, lineHeight: 36, color: colors.primary },
});
