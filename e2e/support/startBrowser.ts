import { chromium, type FullConfig } from '@playwright/test';

/** Reports a missing browser once and immediately, not after three attempts of every test. */
export default async function startBrowser({ projects: [project] }: FullConfig) {
  const { channel, launchOptions } = project!.use;
  await (await chromium.launch({ channel, ...launchOptions })).close();
}
