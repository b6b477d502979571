import { colors } from '@/lib/colors';
import { pt, scaled } from '@/ui/sizing';

/** What the bodies of the issue pages share. */
export const bodyStyles = scaled({
  card: { marginHorizontal: 20, borderRadius: 20, overflow: 'hidden', backgroundColor: colors.white },
  text: { fontSize: pt(16), lineHeight: pt(24), color: colors.text },
});
