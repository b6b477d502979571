/*
 * Gathers the families into the one list that the drawing script filters by path and checks for
 * names used twice.
 */
import { badges } from './badges';
import { empties } from './empties';
import { growth } from './growth';
import { home } from './home';
import { launcher } from './launcher';
import { levels } from './levels';
import { login } from './login';
import { market } from './market';
import type { Picture } from './picture';
import { placeholders } from './placeholders';
import { common, detail, mine, profile } from './profile';
import { scenes } from './scenes';
import { service } from './service';
import { tabs } from './tabs';
import { voice } from './voice';
import { wallet } from './wallet';

/**
 * `flat` opens one level only, so a family must be a picture or a plain list of pictures, not a
 * nested one.
 */
export const pictures: Picture[] = [
  launcher,
  tabs,
  service,
  login,
  home,
  profile,
  mine,
  common,
  detail,
  market,
  levels,
  badges,
  growth,
  empties,
  placeholders,
  scenes,
  voice,
  wallet,
].flat();
