/** The services that the app talks to, on one machine: `npx tsx sandbox/main.ts`. */
import './services';

import { pathToFileURL } from 'node:url';

import { listen } from './server';

/** Starts all services in this process; port 0 takes any free one. */
export const startSandbox = (port = Number(process.env.SANDBOX_PORT ?? 8090)) => listen(port);

if (import.meta.url === pathToFileURL(process.argv[1] ?? '').href) {
  void startSandbox().then(({ port }) => console.log(`The services answer on port ${port}.`));
}
