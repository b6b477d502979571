import { runInNewContext } from 'node:vm';

import { expect, it } from 'vitest';

import { routeHook } from './routeHook';

it('reports each change of the address once', () => {
  const reports: string[] = [];
  const listeners: Record<string, () => void> = {};
  const location = { href: '', pathname: '' };
  const moveTo = (pathname: string) => Object.assign(location, { pathname, href: `https://site${pathname}` });
  const window = {
    location,
    history: { pushState: (_: unknown, __: string, path: string) => moveTo(path), replaceState: () => 'kept' },
    addEventListener: (name: string, listener: () => void) => (listeners[name] = listener),
    ReactNativeWebView: { postMessage: (text: string) => reports.push(JSON.parse(text).payload.path) },
  };

  moveTo('/list');
  // The page reports that it has loaded more than once.
  for (let load = 0; load < 2; load++) expect(runInNewContext(routeHook, { window })).toBe(true);
  window.history.pushState({}, '', '/beauty');
  expect(window.history.replaceState()).toBe('kept');
  moveTo('/list');
  listeners.popstate?.();
  expect(reports).toEqual(['/list', '/beauty', '/list']);
});
