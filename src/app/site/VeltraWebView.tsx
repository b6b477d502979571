import { CommonPageLayout } from '@/ui/CommonPageLayout';

export default function VeltraWebView() {
  return <CommonPageLayout />;
}
