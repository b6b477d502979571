/*
 * Maps names to screens, each given as a function around a dynamic import, so that building the
 * map loads none of their modules.
 */
import { later, ownScreen, type Screens } from '@/ui/screens/later';

/**
 * Keep the arrow function around a new entry's import: a bare `import()` would start loading as
 * soon as this map is evaluated.
 */
export const boardScreens: Screens = {
  ExpertStatistics: later(() => import('./experts/ExpertStatistics')),
  KingofLiuhe: later(() => import('./experts/KingofLiuhe')),
  HistoricalChampion: later(() => import('./experts/HistoricalChampion')),
  WinningStreak: later(() => import('./experts/WinningStreak')),
  CampaignExpert: later(() => import('./campaigns/CampaignExpert')),
  CampaignExpertDetail: later(() => import('./campaigns/CampaignExpertDetail')),
  CampaignExpertRecords: later(() => import('./campaigns/CampaignExpertRecords')),
  Myparticipation: ownScreen(() => import('./campaigns/Myparticipation')),
  SpecialCodeElection: later(() => import('./campaigns/SpecialCodeElection')),
  ExpertSearchScreen: later(() => import('./search/ExpertSearchScreen')),
  MyCampaign: ownScreen(() => import('./campaigns/MyCampaign')),
};
