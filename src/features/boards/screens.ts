import type { ComponentType } from 'react';

import type { RouteName } from '@/lib/routes';
import { later } from '@/ui/screens/later';

export const boardScreens: Partial<Record<RouteName, ComponentType>> = {
  ExpertStatistics: later(() => import('./experts/ExpertStatistics')),
  KingofLiuhe: later(() => import('./experts/KingofLiuhe')),
  HistoricalChampion: later(() => import('./experts/HistoricalChampion')),
  WinningStreak: later(() => import('./experts/WinningStreak')),
  CampaignExpert: later(() => import('./campaigns/CampaignExpert')),
  CampaignExpertDetail: later(() => import('./campaigns/CampaignExpertDetail')),
  CampaignExpertRecords: later(() => import('./campaigns/CampaignExpertRecords')),
  Myparticipation: later(() => import('./campaigns/Myparticipation')),
  SpecialCodeElection: later(() => import('./campaigns/SpecialCodeElection')),
  MyCampaign: later(() => import('./campaigns/MyCampaign')),
};
