/*
 * Maps the market's route names to its screens, each given as an import function so that its
 * module can be loaded on demand.
 */
import { later, laterTab, ownScreen, type Screens } from '@/ui/screens/later';

export const marketTabs = { Market: laterTab(() => import('./tab/MarketScreen')) };

/**
 * The keys are the names passed to `navigate`, so renaming one means changing its callers too.
 */
export const marketScreens: Screens = {
  ApplyExpert: later(() => import('./apply/ApplyExpert')),
  ExpertPage: later(() => import('./expert/ExpertPage')),
  PublishPredict: later(() => import('./publish/PublishPredict')),
  MyPurchases: ownScreen(() => import('./lists/MyPurchases')),
  MySales: ownScreen(() => import('./lists/MySales')),
  PurchasesSalesDetail: ownScreen(() => import('./detail/PurchasesSalesDetail')),
};
