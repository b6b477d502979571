/*
 * Takes a text about a newspaper issue from the user and publishes it as a graphic solution. The
 * text lives in a draft bound to the issue rather than in the component's own state, and textField
 * gives the input its value and setter. Submitting checks the sign-in and the text, sends it, and
 * afterwards forgets the draft and tells the opening screen through onSubmitPost.
 */
import { observer } from 'mobx-react-lite';
import { View } from 'react-native';

import { PLAIN_TEXT, textField, useDraft } from '@/components/writing/drafts';
import { colors } from '@/lib/colors';
import { KeyboardScroll } from '@/platform/KeyboardScroll';
import { publish, signInFirst } from '@/stores';
import { Button } from '@/ui/buttons/Button';
import { LongField } from '@/ui/forms/LongField';
import { useSubmit } from '@/ui/forms/useSubmit';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { issueText } from '../graphicTitles';

/**
 * Passed to the input as its maxLength; check doesn't test the length again.
 */
const LONGEST = 300;

/** The form for a graphic solution, in which the user interprets a newspaper issue. */
export default observer(function PublishDiagram() {
  const { issueId, newspaperName = '', issue, onSubmitPost } = useParams<'PublishDiagram'>();
  // The key contains the issueId, so texts for different issues don't overwrite each other.
  const draft = useDraft(`solution ${issueId}`, PLAIN_TEXT);
  const { content } = draft;
  const { text, setText } = textField(draft);

  const { submit, sending } = useSubmit({
    // The sign-in comes first; the toast about a missing text is the second hurdle. Trimming is
    // for this test alone: a text of spaces is refused, but "  a " is sent with its spaces.
    check: () => signInFirst() ?? (text.trim() ? undefined : { toast: '请输入图解内容' }),
    send: () => publish('replyTKPostRequest', { issueId, postContent: text, postType: 'a' }),
    refused: '请求失败',
    done() {
      // The draft is dropped in done and not in send, so a refused request leaves the text in the
      // form.
      draft.forget(content);
      onSubmitPost?.();
    },
    closeAfter: 0,
  });

  return (
    <CommonPageLayout
      title="发布图解"
      scrollEnabled={false}
      rightComponent={
        <Button title="发布" style={styles.publish} titleStyle={styles.publishTitle} busy={sending} onPress={submit} />
      }
    >
      <KeyboardScroll contentContainerStyle={styles.form}>
        <View style={styles.card}>
          <Text style={styles.label}>图解标题:</Text>
          <Text style={styles.title}>{`${issueText(issue)}${newspaperName}`}</Text>
        </View>
        <LongField
          label="图解内容:"
          placeholder="请输入图解内容"
          value={text}
          maxLength={LONGEST}
          onChangeText={setText}
          style={styles.input}
        />
      </KeyboardScroll>
    </CommonPageLayout>
  );
});

const styles = scaled({
  publish: { width: 112, height: 56, paddingHorizontal: 0 },
  publishTitle: { fontSize: 28, lineHeight: 38 },
  form: { padding: 20, gap: 20 },
  card: { padding: 28, gap: 16, borderRadius: 20, backgroundColor: colors.white },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  title: { fontSize: 30, lineHeight: 42, color: colors.textSoft },
  input: { height: 350 },
});
