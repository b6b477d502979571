/*
 * Shows the sections of EXPERT_RULES in a scrolling area above a bar with one button. The answer
 * of canApplyExpert decides which button that is: applying, or inviting friends. Both presses pass
 * through whenSignedIn first. A successful application emits an event and closes the screen, while
 * a refused one leaves it open with a toast.
 */
import { useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, View } from 'react-native';

import { colors } from '@/lib/colors';
import { emitEvent } from '@/lib/events';
import { TaoLiaoStore, whenSignedIn } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { useBusy } from '@/ui/hooks/useBusy';
import { useLoad } from '@/ui/lists/useLoad';
import { VelToast } from '@/ui/overlays/Toast';
import { BottomBar } from '@/ui/screens/BottomBar';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { closeScreen } from '@/ui/screens/navigation';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { EXPERT_RULES, type RuleSection } from './expertRules';

/** The rules for experts. Users who qualify can apply here; others invite friends in order to qualify. */
export default function ApplyExpert() {
  const route = useRoute();
  const navigation = useNavigation();
  // Only a truthy answer brings the apply button. While there is no data yet, isEligible is
  // undefined and the invite button stands there.
  const { data: isEligible } = useLoad(() => TaoLiaoStore.canApplyExpert());
  // While applying is true, the button is disabled and its title changes, so a second press can't
  // send another application.
  const [applying, run] = useBusy();

  // Returns the result of applyExpert, so that run receives it and not undefined.
  const apply = () =>
    TaoLiaoStore.applyExpert((ok, message) => {
      // With || an empty message gets the general text too, which ?? would let through. Returning
      // here skips the event and keeps the screen open for another attempt.
      if (!ok) return VelToast.toast(message || '申请失败，请稍后重试');
      // The market below shows it at once.
      emitEvent('showExpertSuccessModal');
      // Names this screen by its own route, since the answer comes some time after the press.
      closeScreen(route);
    });

  return (
    <CommonPageLayout title="申请专家" scrollEnabled={false} contentBackgroundColor={colors.white}>
      <ScrollView contentContainerStyle={styles.page}>
        {EXPERT_RULES.map(section => (
          <Section key={section.title} {...section} />
        ))}
      </ScrollView>
      <BottomBar style={styles.bar}>
        {isEligible ? (
          <Button
            title={applying ? '申请中...' : '申请成为专家'}
            isReady={!applying}
            disabled={applying}
            style={styles.button}
            onPress={() => whenSignedIn(() => void run(apply))}
          />
        ) : (
          <Button
            title="邀请好友"
            style={styles.button}
            onPress={() => whenSignedIn(() => navigation.navigate('InviteFriends'))}
          />
        )}
      </BottomBar>
    </CommonPageLayout>
  );
}

/**
 * A section may have only an intro, as the first one does, so rules falls back to an empty list.
 * The !! turns an empty string into false, which renders nothing, whereas React Native may reject
 * a bare string inside a View. Numbers start again at 1 in each section, and the text of a rule is
 * its key, so it must be unique within the section.
 */
const Section = ({ title, note, intro, rules = [] }: RuleSection) => (
  <View style={styles.section}>
    <Text style={styles.title} role="heading">
      {title}
      {!!note && <Text style={styles.note}> {note}</Text>}
    </Text>
    {!!intro && <Text style={styles.text}>{intro}</Text>}
    {rules.map(({ text, example }, index) => (
      <View key={text} style={styles.rule}>
        <Text style={[styles.text, styles.number]}>{index + 1}.</Text>
        <View style={styles.words}>
          <Text style={styles.text}>{text}</Text>
          {!!example && <Text style={styles.example}>{example}</Text>}
        </View>
      </View>
    ))}
  </View>
);

/**
 * The fixed width of number and the flex of words keep wrapped lines of a rule clear of its
 * number. The button's radius is half its height, 45 of 90, which makes its ends round.
 */
const styles = scaled({
  page: { padding: 32, gap: 40 },
  section: { gap: 12 },
  title: { fontSize: 34, lineHeight: 48, fontWeight: 'bold', color: colors.primary },
  note: { fontSize: 26, fontWeight: '400', color: colors.textFaint },
  text: { fontSize: 30, lineHeight: 46, color: colors.text },
  rule: { flexDirection: 'row' },
  number: { width: 44 },
  words: { flex: 1 },
  example: { marginTop: 4, fontSize: 26, lineHeight: 38, color: colors.textFaint },
  bar: { paddingVertical: 16, paddingHorizontal: 32 },
  button: { height: 90, borderRadius: 45 },
});
