import { ActivityIndicator, TouchableOpacity, View } from 'react-native';

import { CloseIcon } from '@/ui/icons/icons';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { FieldInput } from '../fields/FieldInput';
import { inviteCodeOf } from '../fields/rules';

type Props = {
  code: string;
  onChange: (code: string) => void;
  onSearch: () => void;
  isSearching: boolean;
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
          <TouchableOpacity onPress={() => onChange('')} hitSlop={10} role="button" aria-label="清空">
            <CloseIcon size={calculateResponsiveWidth(48)} />
          </TouchableOpacity>
        )}
      </View>
      <TouchableOpacity
        style={styles.button}
        onPress={onSearch}
        disabled={isLocked}
        activeOpacity={0.7}
        role="button"
        aria-busy={isSearching}
      >
        {isSearching ? <ActivityIndicator color="#FFFFFF" /> : <Text style={styles.buttonText}>搜索</Text>}
      </TouchableOpacity>
    </View>
  </View>
);

const styles = scaled({
  panel: { gap: 20, padding: 28, borderRadius: 20, backgroundColor: '#FFFFFF' },
  label: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: '#333333' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  pill: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 28,
    paddingRight: 16,
    borderRadius: 40,
    backgroundColor: '#F5F5F5',
  },
  button: {
    width: 140,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 40,
    backgroundColor: '#34C759',
  },
  buttonText: { fontSize: 30, lineHeight: 42, fontWeight: '600', color: '#FFFFFF' },
});
