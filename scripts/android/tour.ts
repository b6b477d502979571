/** Goes round the app's screens on the phone, as a member or as a guest. */
import { startSandbox } from '../../sandbox/main';
import { personOfId, startSession } from '../../sandbox/people';
import { createCamera } from './camera';
import { createHand, type Hand } from './hand';
import { type Phone, startPhone } from './phone';
import { MEMBER, type Scene } from './scenes';

export type Visitor = 'member' | 'guest';
export type Visit = { scene: Scene; phone: Phone; hand: Hand; photo: (folder: string) => Promise<string> };

/** Milliseconds until the tabs have opened and loaded. */
const START = 5000;

/** `look` is called on each screen. `port` is for the services that the phone talks to. */
export async function tour(scenes: Scene[], visitor: Visitor, port: number, look: (visit: Visit) => Promise<void>) {
  await startSandbox(port);
  const tokens = visitor === 'member' ? Object.entries(startSession(personOfId(MEMBER)!)) : [];
  const phone = await startPhone('dist-android', port, new Map(tokens.map(([name, token]) => [name, String(token)])));
  const camera = createCamera(port);
  const hand = createHand(phone);
  await phone.clock.pass(START);
  // The announcements that Home opens with are closed first.
  await hand.tap('关闭');

  for (const scene of scenes) {
    await hand.open(scene.route, scene.params);
    try {
      for (const step of scene.steps) await step(hand);
    } catch (error) {
      // For guests a step may fail, since many screens send them to the sign-in.
      if (visitor === 'member') phone.errors.push((error as Error).message);
    }
    const photo = (folder: string) => camera.photo(phone.views, `${folder}/${scene.name}.png`);
    await look({ scene, phone, hand, photo });
    phone.errors.length = 0;
    await hand.leave();
  }
  await camera.putAway();
  return hand;
}
