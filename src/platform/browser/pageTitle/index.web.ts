import { speak } from '../../announcement';
import type { ShowPageTitle } from './types';

/** By then the router has changed the browser's history, which keeps the title with the entry that is the current one. */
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
    // Screen readers take no notice of a page that changes within itself.
    if (title) speak(title, true);
  }, DELAY_MS);
};
