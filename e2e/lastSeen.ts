import { readFileSync } from 'node:fs';

import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

const LINES = 40;

/**
 * Prints the texts of the page on which a test failed, for machines where nobody sees its screenshot. Only the last
 * lines are printed, which are those of the top screen.
 */
export default class LastSeen implements Reporter {
  onTestEnd({ title }: TestCase, { attachments }: TestResult) {
    const path = attachments.find(({ name }) => name === 'error-context')?.path;
    if (!path) return;
    const page = readFileSync(path, 'utf8').split('```yaml')[1]?.split('```')[0]?.trim().split('\n') ?? [];
    console.log(`\nThe page at the end of “${title}”:\n${page.slice(-LINES).join('\n')}\n`);
  }
}
