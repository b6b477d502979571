import { readFileSync } from 'node:fs';

import type { Reporter, TestCase, TestResult } from '@playwright/test/reporter';

const LINES = 40;

/** Prints what the page said as a test failed: on other machines nobody sees its picture. The screen on top comes last. */
export default class LastSeen implements Reporter {
  onTestEnd({ title }: TestCase, { attachments }: TestResult) {
    const path = attachments.find(({ name }) => name === 'error-context')?.path;
    if (!path) return;
    const page = readFileSync(path, 'utf8').split('```yaml')[1]?.split('```')[0]?.trim().split('\n') ?? [];
    console.log(`\nThe page at the end of “${title}”:\n${page.slice(-LINES).join('\n')}\n`);
  }
}
