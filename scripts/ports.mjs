import { createServer } from 'node:net';

const FIRST = 7190;
/** How many ports one run needs: the first is for the services, the others for the app and the phones. */
const PORTS_PER_RUN = 10;

/**
 * Finds ports for a run of tests and gives the first. The last one stays taken until this process ends, so that a second
 * run, in another checkout for example, finds others even before the first has started its services.
 */
export async function takePorts() {
  for (let first = FIRST; first < FIRST + 1000 * PORTS_PER_RUN; first += PORTS_PER_RUN) {
    const servers = [];
    for (let port = first + PORTS_PER_RUN - 1; port >= first; port--) {
      const server = await listen(port);
      if (!server) break;
      servers.push(server);
    }
    const isFree = servers.length === PORTS_PER_RUN;
    const [last, ...others] = servers;
    await Promise.all((isFree ? others : servers).map(server => new Promise(resolve => server.close(resolve))));
    if (isFree) {
      last.unref();
      return first;
    }
  }
  throw new Error('There are no free ports for the tests.');
}

/** Gives nothing when another program has the port. */
function listen(port) {
  return new Promise(resolve => {
    const server = createServer(socket => socket.destroy());
    server.once('error', () => resolve(undefined));
    server.listen(port, () => resolve(server));
  });
}
