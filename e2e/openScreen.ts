/*
 * Reaches into the running React app, finds a navigation object among its fibers and calls its
 * navigate. The search runs in the browser, where this module's variables don't exist, so the
 * route and its params are handed over as arguments.
 */
import type { Page } from '@playwright/test';

import type { RouteName } from '@/lib/routes';

/** Opens a screen by its route, for those that no button leads to. */
export async function openScreen(page: Page, name: RouteName, params?: object) {
  await page.evaluate(
    ([route, given]) => {
      type Fiber = { child?: Fiber; sibling?: Fiber; memoizedProps?: { navigation?: { navigate?: Function } } };
      const root = document.getElementById('root') as unknown as Record<string, Fiber>;
      const key = Object.keys(root).find(name => name.startsWith('__reactContainer$'))!;
      const fibers = [root[key]!];
      for (let fiber = fibers.pop(); fiber; fiber = fibers.pop()) {
        const navigate = fiber.memoizedProps?.navigation?.navigate;
        if (navigate) return void navigate(route, given);
        // The child is pushed last and popped first, so the walk goes down before it goes sideways
        // and ends at the first navigate.
        if (fiber.sibling) fibers.push(fiber.sibling);
        if (fiber.child) fibers.push(fiber.child);
      }
      throw new Error('No navigation was found');
    },
    [name, params] as const,
  );
}
