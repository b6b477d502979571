import { TaoLiaoMarketView } from './TaoLiaoMarketView';

/** The tab in the middle. */
export default function MarketScreen() {
  return <TaoLiaoMarketView />;
}
