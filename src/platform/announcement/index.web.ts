import type { Speak } from './types';

const VISUALLY_HIDDEN = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

/** Screen readers have picked the message up by then. If it stayed, they would read it again at the end of the page. */
const LIFETIME_MS = 5000;

const regions = new Map<string, HTMLElement>();

const getRegion = (politeness: 'assertive' | 'polite') => {
  const known = regions.get(politeness);
  if (known?.isConnected) return known;
  const region = document.createElement('div');
  region.setAttribute('aria-live', politeness);
  region.style.cssText = VISUALLY_HIDDEN;
  document.body.append(region);
  regions.set(politeness, region);
  return region;
};

export const speak: Speak = (message, queue) => {
  const region = getRegion(queue ? 'polite' : 'assertive');
  // A screen reader stays silent when a text replaces itself, and misses texts that come along with their region.
  region.textContent = '';
  setTimeout(() => {
    region.textContent = message;
  }, 50);
  setTimeout(() => {
    if (region.textContent === message) region.textContent = '';
  }, LIFETIME_MS);
};
