import { existsSync } from 'node:fs';
import { chromium, type FullConfig } from '@playwright/test';

/** Reports a missing build or browser once and immediately, not after three attempts of every test. */
export default async function startBrowser({ projects: [project] }: FullConfig) {
  if (!existsSync('dist-web')) throw new Error('There is no build to test. Run "QV_SERVICE= npm run build" first.');
  const { channel, launchOptions } = project!.use;
  await (await chromium.launch({ channel, ...launchOptions })).close();
}
