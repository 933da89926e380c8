import type { AnnounceForAccessibility } from './types';

const VISUALLY_HIDDEN = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%);white-space:nowrap';

/** Screen readers have picked the message up by then. If it stayed, they would read it again at the end of the page. */
const LIFETIME_MS = 5000;

type Politeness = 'assertive' | 'polite';

const regions = new Map<Politeness, HTMLElement>();
/** Pending messages, deduped: a form may show several errors at once, and the same one at two of its fields. */
const pending: Record<Politeness, Set<string>> = { assertive: new Set(), polite: new Set() };

const getRegion = (politeness: Politeness) => {
  const existing = regions.get(politeness);
  if (existing?.isConnected) return existing;
  const region = document.createElement('div');
  region.setAttribute('aria-live', politeness);
  region.style.cssText = VISUALLY_HIDDEN;
  document.body.append(region);
  regions.set(politeness, region);
  return region;
};

export const announceForAccessibility: AnnounceForAccessibility = (message, queue) => {
  const politeness = queue ? 'polite' : 'assertive';
  const region = getRegion(politeness);
  const messages = pending[politeness];
  messages.add(message);
  if (messages.size > 1) return;
  // Screen readers ignore a text that is added together with its live region, or that replaces the same text.
  setTimeout(() => {
    const lines = Array.from(messages, (text) => Object.assign(document.createElement('div'), { textContent: text }));
    messages.clear();
    region.append(...lines);
    setTimeout(() => lines.forEach((line) => line.remove()), LIFETIME_MS);
  }, 50);
};
