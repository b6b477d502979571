/*
 * Maps the names of the forum's screens to functions that import them, so that loading a screen's
 * module can wait until its function is called.
 */
import { later, type Screens } from '@/ui/screens/later';

/**
 * Keep each import path a literal, since the bundler has to find the modules beforehand.
 */
export const forumScreens: Screens = {
  BBSUserPublicDetail: later(() => import('./posts/BBSUserPublicDetail')),
  ExpertForumScreen: later(() => import('./expert/ExpertForumScreen')),
  CreatePostViewController: later(() => import('./writing/CreatePostViewController')),
  CreateArticleViewController: later(() => import('./writing/CreateArticleViewController')),
  ParticipateGame: later(() => import('./contests/ParticipateGame')),
  CorpusMainView: later(() => import('./corpus/CorpusMainView')),
  CorpusListView: later(() => import('./corpus/CorpusListView')),
  BeautyGallery: later(() => import('./beauty/BeautyGallery')),
  BeautyGalleryDetail: later(() => import('./beauty/BeautyGalleryDetail')),
};
