import { useEffect } from 'react';
import { View } from 'react-native';

import { colors } from '@/lib/colors';
import { HtmlText } from '@/ui/html/HtmlText';
import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';
import { useParams } from '@/ui/screens/useParams';
import { calculateResponsiveWidth, scaled } from '@/ui/sizing';
import { Text } from '@/ui/Text';

import { formateDate } from './formateDate';
import { markRead } from './readMarks';

/** A message of the system in full. Opening it marks it as read. */
export default function MessageListItemDetail() {
  const { data } = useParams<'MessageListItemDetail'>();
  useEffect(() => {
    if (data?.isRead === false) void markRead([data], data.type);
  }, [data]);

  return (
    <CommonPageLayout title="查看更多" contentContainerStyle={styles.page}>
      {data && (
        <>
          <View style={styles.head}>
            <Text style={styles.title}>{data.title}</Text>
            <Text style={styles.date}>{formateDate(data.msgTime)}</Text>
          </View>
          <View style={styles.content}>
            <HtmlText
              html={(data.content ?? '').replace(LINKS, '')}
              width={calculateResponsiveWidth(670)}
              fontSize={calculateResponsiveWidth(30)}
              lineHeight={calculateResponsiveWidth(48)}
            />
          </View>
        </>
      )}
    </CommonPageLayout>
  );
}

/** The tags of links. They are taken out, so that links look like plain text: nothing in a message reacts to taps. */
const LINKS = /<\/?a\b[^<>]*>/gi;

const styles = scaled({
  page: { padding: 40 },
  head: { flexDirection: 'row', alignItems: 'baseline', gap: 50 },
  title: { flexShrink: 1, fontSize: 36, lineHeight: 50, fontWeight: '600', color: colors.text },
  date: { marginLeft: 'auto', fontSize: 24, lineHeight: 34, color: colors.textFaint },
  content: { marginTop: 24 },
});
