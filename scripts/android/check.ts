/** Opens every screen on the phone, as "member" or as "guest", and fails when one doesn't show what it is about. */
import { mkdirSync } from 'node:fs';

import { faultsOn, wordsOfFailure } from './faults';
import { scenes } from './scenes';
import { tour, type Visitor } from './tour';

const PICTURES = 'dist-android/faults';

async function check(visitor: Visitor, port: number) {
  mkdirSync(PICTURES, { recursive: true });
  const isMember = visitor === 'member';
  const visited = new Set(['Welcome']);
  let failed = 0;
  const hand = await tour(scenes, visitor, port, async ({ scene, phone, hand: { shows, screen }, photo }) => {
    visited.add(scene.route).add(screen());
    const faults = [...phone.errors, ...faultsOn(phone.views)];
    // Guests see less than a member, or the sign-in form, so this is no fault there.
    if (isMember) faults.push(...wordsOfFailure(phone.views));
    if (isMember && scene.shows && !shows(scene.shows)) faults.push(`It doesn't show ${scene.shows}`);
    if (!faults.length) return;
    failed++;
    console.log(`${scene.name}, as ${visitor}: ${await photo(PICTURES)}`);
    for (const fault of new Set(faults)) console.log(`  ${fault.slice(0, 500)}`);
  });
  const missed = isMember ? hand.routes().filter(route => !visited.has(route)) : [];
  if (missed.length) console.log(`Add scenes for the screens that nobody has opened: ${missed.join(', ')}`);
  console.log(`${scenes.length} screens seen, ${failed} with faults`);
  process.exit(failed || missed.length ? 1 : 0);
}

void check(process.argv[2] as Visitor, Number(process.argv[3]));
