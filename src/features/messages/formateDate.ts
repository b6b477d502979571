import { formatTimestampShorten } from '@/lib/times';

/** "MM-DD" by the phone's clock; nothing for a time that can't be read. */
export const formateDate = (msgTime: string | number = '') => formatTimestampShorten(msgTime).slice(5);
