import type { RouteList } from '@/lib/records';

import { http } from './http';

export type PingResult = { url: string; responseTime: number; success: boolean };
type Selection = { biz: string; msecret: string };
type Probe = { begun: number; winner: Promise<string | null>; isRunning: boolean };

/** A host as a URL: hosts are listed with or without their scheme. */
export const hostUrl = (host: string) => (host.startsWith('http') ? host : `https://${host}`);
const withSlash = (url: string) => (url.endsWith('/') ? url : `${url}/`);
const businessBase = (host: string) => `${withSlash(hostUrl(host))}biz-client`;

/** Which of the site's hosts the app talks to. It starts with the first of each list and moves to the fastest when one fails. */
class RouteManager {
  private routeData: RouteList | null = null;
  private selectedRoutes: Selection | null = null;
  private probes: Partial<Record<keyof Selection, Probe>> = {};

  getRouteData = () => this.routeData;
  getSelectedRoutes = () => this.selectedRoutes;
  getBizUrl = () => this.selectedRoutes?.biz ?? '';

  /** Takes the first hosts as they stand: the start does not wait for probes. */
  setRouteData(routeList: RouteList) {
    this.routeData = routeList;
    this.probes = {};
    const [business] = routeList.biz ?? [];
    this.selectedRoutes = { biz: business ? businessBase(business) : '', msecret: routeList.msecret?.[0] ?? '' };
  }

  async pingUrl(url: string, timeoutMs = 10000): Promise<PingResult> {
    const start = Date.now();
    const success = await http(url, {
      headers: { 'Cache-Control': 'no-cache' },
      timeout: timeoutMs,
      onlyStatus: true,
    }).then(
      () => true,
      () => false,
    );
    return { url, responseTime: Date.now() - start, success };
  }

  /** `sentAt` (by `performance.now()`) is when the call was sent that has failed. */
  selectFastestBizRoute = (sentAt?: number) => this.selectFastest('biz', businessBase, sentAt);
  selectFastestMsecretRoute = (sentAt?: number) =>
    this.selectFastest('msecret', host => withSlash(hostUrl(host)), sentAt);
  retryBizRoute = async (sentAt?: number) => (await this.selectFastestBizRoute(sentAt)) !== null;

  /**
   * Calls that fail together share one probe. A probe that began after a call was sent is recent enough for that call.
   */
  private selectFastest(kind: keyof Selection, baseOf: (host: string) => string, sentAt = performance.now()) {
    const last = this.probes[kind];
    if (last && (last.isRunning || last.begun >= sentAt)) return last.winner;

    const probe: Probe = {
      begun: performance.now(),
      isRunning: true,
      winner: this.probe(kind, baseOf).finally(() => (probe.isRunning = false)),
    };
    this.probes[kind] = probe;
    return probe.winner;
  }

  private async probe(kind: keyof Selection, baseOf: (host: string) => string) {
    const bases = (this.routeData?.[kind] ?? []).map(baseOf);
    const winner = await this.firstToAnswer(bases);
    if (winner) this.selectedRoutes = { biz: '', msecret: '', ...this.selectedRoutes, [kind]: winner };
    return winner;
  }

  /** All probes start together, so the first good answer comes from the fastest host; nobody waits for the others. */
  private firstToAnswer(bases: string[]) {
    return new Promise<string | null>(resolve => {
      const probes = bases.map(async base => {
        const { success } = await this.pingUrl(`${withSlash(base)}tk-check`);
        if (success) resolve(base);
      });
      void Promise.all(probes).then(() => resolve(null));
    });
  }
}

const instance = new RouteManager();

export const ApiRouteManager = { getInstance: () => instance };
