import { TitleFlow } from '@/components/posts/TitleFlow';
import { ColorConfig } from '@/ui/ColorConfig';

import { type GraphicTitle, graphicTitleChips } from '../graphicTitles';

type Props = {
  sendData: GraphicTitle;
  /** In design units. */
  viewWidth: number;
};

/** The title of a graphic solution with its issue before it and its tags behind it. */
export const GraphicItemTitleView = ({ sendData, viewWidth }: Props) => (
  <TitleFlow chips={graphicTitleChips(sendData, viewWidth)} viewWidth={viewWidth} issueLook={ISSUE_LOOK} />
);

const ISSUE_LOOK = {
  ground: ColorConfig.findColor('expertforum_itemColor_issue_bg'),
  color: ColorConfig.findColor('expertforum_item_text_issue'),
};
