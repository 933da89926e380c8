/**
 * The router's stacks take a covered screen out of the layout, where a long list finds all of its rows without height;
 * those that draw their own cards do so with what is around the card. Its tabs leave one in sight of the keyboard.
 *
 * No rule leads from an element's style to what it holds: with each change of a style, as in lists that scroll, the browser
 * would work out anew all that is hidden from screen readers below that element, such as every glyph. Older browsers have
 * no other way.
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

/** Screens below another one keep their layout, and so what a list has measured and scrolled to. */
export function keepLayoutWhenCovered() {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
}
