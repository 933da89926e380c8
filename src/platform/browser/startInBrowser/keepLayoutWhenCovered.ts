/**
 * The router's stacks set `display: none` on a covered screen, where long lists measure all rows as 0 points high.
 * Stacks with their own cards set it on the card's container. The router's tabs leave covered screens focusable.
 *
 * No selector matches the content of an element by the element's `style`: whenever a style changes, as in scrolling
 * lists, the browser would recalculate all `aria-hidden` elements inside, such as every icon. Only the fallback for
 * older browsers has such a selector.
 */
const STYLE = `
  [aria-hidden='true'][style*='display: none'] { display: flex !important; visibility: hidden; }
  [style*='display: none']:has(> [aria-hidden='true'][style*='visibility:']) { display: flex !important; --card: hidden; }
  [aria-hidden='true'][style*='visibility: visible'] { visibility: var(--card, visible) !important; }
  [style*='z-index: -1']:has(> [aria-hidden='true']) { visibility: hidden; }
  @supports not selector(:has(*)) {
    [style*='z-index: -1'] > [aria-hidden='true'] { visibility: hidden; }
  }
`;

/** Covered screens keep their layout, and so the measurements and scroll positions of their lists. */
export function keepLayoutWhenCovered() {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
}
