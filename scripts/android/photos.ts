/** Photographs the named screens, or all, with a member's phone: `tsx scripts/android/photos.ts [names]`. */
import { mkdirSync } from 'node:fs';

import { scenes } from './scenes';
import { tour } from './tour';

const PICTURES = 'dist-android/pictures';
const PORT = Number(process.env.SANDBOX_PORT);

async function photograph(names: string[]) {
  // Names are checked before the tour starts, so one mistyped name ends the run with exit code 1
  // and a list of the valid ones.
  const unknown = names.filter(name => !scenes.some(scene => scene.name === name));
  if (unknown.length) {
    console.log(`There is no ${unknown.join(', ')}. These can be had:\n${scenes.map(({ name }) => name).join(' ')}`);
    process.exit(1);
  }
  mkdirSync(PICTURES, { recursive: true });
  // No names means all scenes. The order is that of `scenes`, whatever the order of the arguments.
  const wanted = scenes.filter(({ name }) => !names.length || names.includes(name));
  await tour(wanted, 'member', PORT, async ({ phone, photo }) => {
    console.log([await photo(PICTURES), ...phone.errors].join('\n  '));
  });
  // Ends the process at once, whatever the tour has left open.
  process.exit(0);
}

void photograph(process.argv.slice(2));
