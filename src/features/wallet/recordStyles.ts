import { colors } from '@/lib/colors';
import { pt, scaled } from '@/ui/sizing';

/** How the rows of all ledgers and payments look. */
export const recordStyles = scaled({
  row: {
    gap: 12,
    paddingVertical: 24,
    marginHorizontal: 32,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 20 },
  title: { flexShrink: 1, fontSize: 30, lineHeight: 42, color: colors.text },
  amount: { fontSize: 32, lineHeight: 42, fontWeight: '600' },
  note: { fontSize: 24, lineHeight: 34, color: colors.textFaint },
});
