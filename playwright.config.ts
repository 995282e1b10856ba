import { availableParallelism } from 'node:os';

import { defineConfig } from '@playwright/test';

import { chromiumHere } from './scripts/chromium';

export default defineConfig({
  testDir: 'e2e',
  outputDir: '.cache/browser-tests',
  globalSetup: './e2e/build.ts',
  fullyParallel: true,
  workers: availableParallelism(),
  forbidOnly: Boolean(process.env.CI),
  // At a desk an unsteady test fails at once; on a strange, busy machine it is told apart from a broken app.
  retries: process.env.CI ? 1 : 0,
  // A road with several people takes minutes on a busy machine; the limits of single steps, below, end what hangs.
  timeout: 180_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    launchOptions: { executablePath: chromiumHere() },
    actionTimeout: 15_000,
    navigationTimeout: 20_000,
    screenshot: 'only-on-failure',
    locale: 'sw-TZ',
    timezoneId: 'Africa/Dar_es_Salaam',
    viewport: { width: 412, height: 915 },
  },
});
