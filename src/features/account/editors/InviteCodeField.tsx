/*
 * Draws the row in which an invitation code is typed, cleared and searched for. It keeps no state
 * of its own: the code and both flags come from the caller, and each change goes back through
 * `onChange`. A search starts from the button or from the keyboard's submit key.
 */
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { FieldInput } from '@/ui/forms/FieldInput';
import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { inviteCodeOf } from '../rules';

type Props = {
  /**
   * Besides being shown, it is passed to `inviteCodeOf` with each newly typed text. The result of
   * that call, not the raw text, is what the caller receives.
   */
  code: string;
  onChange: (code: string) => void;
  /**
   * Takes no argument, so the caller searches for the code it holds. An empty code is not held
   * back here.
   */
  onSearch: () => void;
  /**
   * Only marks the search button as busy; it does not stop typing.
   */
  isSearching: boolean;
  /**
   * Stops typing, hides the clear button and disables the search button, so the code can't be
   * changed from here meanwhile.
   */
  isLocked: boolean;
};

/** Where an invitation code is typed, to see whose it is. */
export const InviteCodeField = ({ code, onChange, onSearch, isSearching, isLocked }: Props) => (
  <View style={styles.panel}>
    <Text style={styles.label}>邀请码:</Text>
    <View style={styles.row}>
      <View style={styles.pill}>
        <FieldInput
          aria-label="邀请码"
          value={code}
          onChangeText={text => onChange(inviteCodeOf(text, code))}
          placeholder="请输入邀请码"
          keyboardType="number-pad"
          editable={!isLocked}
          returnKeyType="search"
          onSubmitEditing={onSearch}
        />
        {!!code && !isLocked && (
          <Touchable onPress={() => onChange('')} role="button" aria-label="清空">
            <CloseIcon size={calculateResponsiveWidth(48)} />
          </Touchable>
        )}
      </View>
      <Button title="搜索" onPress={onSearch} busy={isSearching} disabled={isLocked} style={styles.button} />
    </View>
  </View>
);

const styles = scaled({
  panel: { gap: 20, padding: 28, borderRadius: 20, backgroundColor: colors.white },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: colors.text },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 28,
    paddingRight: 16,
    borderRadius: 40,
    backgroundColor: colors.page,
  },
  button: { width: 140, height: 80 },
});
