import { ColorConfig } from '@/ui/ColorConfig';
import { scaled } from '@/ui/sizing';

/** What the two sheets about a seat share. */
export const seatStyles = scaled({
  body: { paddingTop: 60, paddingBottom: 80, alignItems: 'center', gap: 40 },
  button: { width: 600, height: 80, borderRadius: 16 },
  /** For buttons that close a microphone or free a seat. */
  closing: { backgroundColor: ColorConfig.findColor('alertView_confirm_color') },
});
