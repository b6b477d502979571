import type { RouteList } from '@/lib/records';

import { http } from './http';

export type PingResult = { url: string; responseTime: number; success: boolean };
type Selection = { biz: string; msecret: string };

/** A host as a URL: hosts are listed with or without their scheme. */
export const hostUrl = (host: string) => (host.startsWith('http') ? host : `https://${host}`);
const withSlash = (url: string) => (url.endsWith('/') ? url : `${url}/`);
const businessBase = (host: string) => `${withSlash(hostUrl(host))}biz-client`;

/** Which of the site's hosts the app talks to. It starts with the first of each list and moves to the fastest when one fails. */
class RouteManager {
  private routeData: RouteList | null = null;
  private selectedRoutes: Selection | null = null;

  getRouteData = () => this.routeData;
  getSelectedRoutes = () => this.selectedRoutes;
  getBizUrl = () => this.selectedRoutes?.biz ?? '';

  /** Takes the first hosts as they stand: the start does not wait for probes. */
  setRouteData(routeList: RouteList) {
    this.routeData = routeList;
    const [business] = routeList.biz ?? [];
    this.selectedRoutes = { biz: business ? businessBase(business) : '', msecret: routeList.msecret?.[0] ?? '' };
  }

  async pingUrl(url: string, timeoutMs = 10000): Promise<PingResult> {
    const start = Date.now();
    const success = await http(url, { headers: { 'Cache-Control': 'no-cache' }, timeout: timeoutMs }).then(
      () => true,
      () => false,
    );
    return { url, responseTime: Date.now() - start, success };
  }

  selectFastestBizRoute = () => this.selectFastest('biz', businessBase);
  selectFastestMsecretRoute = () => this.selectFastest('msecret', host => withSlash(hostUrl(host)));
  retryBizRoute = async () => (await this.selectFastestBizRoute()) !== null;

  private async selectFastest(kind: keyof Selection, baseOf: (host: string) => string) {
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
      Promise.all(probes).then(() => resolve(null));
    });
  }
}

const instance = new RouteManager();

export const ApiRouteManager = { getInstance: () => instance };
