import type { TakeNewerApp } from './types';

/** Its name changes with each build. */
const FIRST_FILE = /\/_expo\/\S+\/index-\w+\.js/;

export const takeNewerApp: TakeNewerApp = async () => {
  const [own] = document.body.innerHTML.match(FIRST_FILE) ?? [];
  const answer = await fetch('/', { cache: 'no-store' }).catch(() => undefined);
  const page = await answer?.text().catch(() => '');
  // Anything else may be the page of a network that asks for a sign-in.
  const [latest] = page?.match(FIRST_FILE) ?? [];
  if (own && latest && latest !== own) window.location.reload();
};
