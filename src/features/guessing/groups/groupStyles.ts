import { colors } from '@/lib/colors';
import { scaled } from '@/ui/sizing';

/** What the cells of both groups share. */
export const groupStyles = scaled({
  card: { marginHorizontal: 20, marginTop: 20, padding: 24, gap: 16, borderRadius: 20, backgroundColor: colors.white },
  title: { fontSize: 32, lineHeight: 44, fontWeight: '600', color: colors.text },
});
