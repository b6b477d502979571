/*
 * Maps the route names of the guessing screens to lazily loaded modules: each dynamic import sits
 * inside a function, so listing a screen here does not load its code.
 */
import { later, type Screens } from '@/ui/screens/later';

export const guessingScreens: Screens = {
  HumorVote: later(() => import('./humour/HumorVote')),
  VotingRecords: later(() => import('./VotingRecords')),
  GraphicSolutionDetail: later(() => import('./solutions/GraphicSolutionDetail')),
  GuessingGroupDetail: later(() => import('./predictions/GuessingGroupDetail')),
  TaoliaoArticleComment: later(() => import('./groups/TaoliaoArticleComment')),
  PublishDiagram: later(() => import('./groups/PublishDiagram')),
  GuessPublishPredict: later(() => import('./groups/GuessPublishPredict')),
  HistoricalBBSPosts: later(() => import('./history/HistoricalBBSPosts')),
};
