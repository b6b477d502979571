import { expect, type Page } from '@playwright/test';

/** Opens the app and waits for its tabs. */
export async function openApp(page: Page) {
  await page.goto('/');
  await expect(page.getByRole('tab', { name: '我的' })).toBeVisible({ timeout: 20_000 });
}
