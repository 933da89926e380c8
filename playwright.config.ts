import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { defineConfig } from '@playwright/test';

const folders: string[] = (process.env.PATH ?? '').split(delimiter);
// The first is headless, and needs much less CPU time.
const browsers = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome'];
const executablePath =
  process.env.CHROME_PATH ??
  folders.flatMap((folder: string) => browsers.map((name: string) => join(folder, name))).find(existsSync);

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/support/startBrowser.ts',
  fullyParallel: true,
  workers: '75%',
  reporter: 'line',
  timeout: 60_000,
  // Builds and other tests run in parallel, so short waits can take seconds.
  expect: { timeout: 15_000 },
  retries: 2,
  use: {
    viewport: { width: 412, height: 860 },
    ...(executablePath
      ? { launchOptions: { executablePath } }
      : { channel: process.platform === 'win32' ? 'msedge' : 'chrome' }),
  },
});
