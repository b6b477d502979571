import { colors } from '@/lib/colors';
import { pt, scaled } from '@/ui/sizing';

/** What the rows of members and of friends share. */
export const rowStyles = scaled({
  row: {
    height: 110,
    marginHorizontal: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    borderBottomWidth: pt(1),
    borderBottomColor: colors.line,
  },
  /** In the room that the others leave. */
  name: { flex: 1, gap: 10 },
});
