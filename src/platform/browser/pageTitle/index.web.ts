import { announceForAccessibility } from '../../announcement';
import type { ShowPageTitle } from './types';

/** By then the router has updated the browser's history, which stores the title with the current entry. */
const DELAY_MS = 150;

const appName = document.title;
let timer: ReturnType<typeof setTimeout> | undefined;

export const showPageTitle: ShowPageTitle = (readTitle) => {
  clearTimeout(timer);
  timer = setTimeout(() => {
    const title = readTitle();
    const name = title ? `${title} – ${appName}` : appName;
    if (document.title === name) return;
    document.title = name;
    // Screen readers don't notice navigation within a page.
    if (title) announceForAccessibility(title, true);
  }, DELAY_MS);
};
