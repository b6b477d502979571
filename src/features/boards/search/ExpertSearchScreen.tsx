import { CommonPageLayout } from '@/ui/screens/CommonPageLayout';

import { ExpertSearchPanel } from './ExpertSearchPanel';

/** Finds the experts of the market by name. */
export default function ExpertSearchScreen() {
  return (
    <CommonPageLayout title="搜索专家" scrollEnabled={false}>
      <ExpertSearchPanel />
    </CommonPageLayout>
  );
}
