import type { KeepLayoutWhenCovered } from './types';

/**
 * The router's stacks take a covered screen out of the layout, where a long list finds all of its rows without height;
 * those that draw their own cards do so with what is around the card. Its tabs leave one in sight of the keyboard.
 *
 * One that is covered keeps its drawing as it was, and what changes in it is worked out when it shows again. Made
 * invisible, it would be gone through element by element just when the member waits for the next screen. One that is drawn
 * ahead, a screen behind those that show or a tab that hasn't shown, has yet to be measured.
 *
 * No rule leads from an element's style to what it holds: with each change of a style, as in lists that scroll, the browser
 * would work out anew all that is hidden from screen readers below that element, such as every glyph. Older browsers have
 * no other way.
 */
const STYLE = `
  [aria-hidden='true'][style*='display: none'] { display: flex !important; visibility: hidden; }
  @supports (content-visibility: hidden) {
    :root:not([data-measuring]) [aria-hidden='true'][style*='display: none']:has(~ [style*='display: flex']),
    :root:not([data-measuring]) [style*='z-index: -1'][data-has-shown] {
      content-visibility: hidden;
      visibility: inherit;
    }
  }
  [style*='display: none']:has(> [aria-hidden='true'][style*='visibility:']) { display: flex !important; --card: hidden; }
  [aria-hidden='true'][style*='visibility: visible'] { visibility: var(--card, visible) !important; }
  [style*='z-index: -1']:has(> [aria-hidden='true']) { visibility: hidden; }
  @supports not selector(:has(*)) {
    [style*='z-index: -1'] > [aria-hidden='true'] { visibility: hidden; }
  }
`;

/** For the screens beneath the one with which the app starts: they have never shown. */
const START_MS = 5000;
const RESIZED_MS = 500;

/** Lets covered screens measure themselves: otherwise they would show for a frame without it, or in the width of before. */
function letMeasure() {
  const { dataset } = document.documentElement;
  let rest: ReturnType<typeof setTimeout>;
  const measure = (duration: number) => {
    dataset.measuring = '';
    clearTimeout(rest);
    rest = setTimeout(() => delete dataset.measuring, duration);
  };
  measure(START_MS);

  let width = window.innerWidth;
  window.addEventListener('resize', () => {
    // Keyboards take away height only, while the member waits for them.
    if (window.innerWidth === width) return;
    width = window.innerWidth;
    measure(RESIZED_MS);
  });
}

/** Tells tabs that were left from those that are drawn ahead: only what has shown changes between the two. */
function markShown() {
  const mark = (changes: MutationRecord[]) =>
    changes.forEach(({ target }) => target.parentElement?.setAttribute('data-has-shown', ''));
  new MutationObserver(mark).observe(document.body, { attributeFilter: ['aria-hidden'], subtree: true });
}

export const keepLayoutWhenCovered: KeepLayoutWhenCovered = () => {
  const style = document.createElement('style');
  style.textContent = STYLE;
  document.head.append(style);
  letMeasure();
  markShown();
};
