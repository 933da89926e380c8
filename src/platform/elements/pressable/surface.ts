/** React Native Web sets `dir` on the outermost of nested texts. */
const TEXTS = '[dir]';
const HEADINGS = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const STAND_IN = 'data-stand-in';
const CONTROLS = `a, button, input, textarea, ${['button', 'link', 'checkbox', 'radio', 'switch', 'slider', 'tab']
  .map((role) => `[role="${role}"]:not([${STAND_IN}])`)
  .join(', ')}`;

/** Browsers recalculate styles after every write, even of the same value. */
export function writeAttribute(element: Element, name: string, value: string | undefined) {
  if (!value) element.removeAttribute(name);
  else if (element.getAttribute(name) !== value) element.setAttribute(name, value);
}

function release(standIn: Element) {
  for (const name of [STAND_IN, 'role', 'tabindex']) standIn.removeAttribute(name);
}

/** The text that serves as the surface's button for the keyboard and screen readers. */
function findStandIn(surface: Element) {
  /** Ignores ancestors of the surface: its whole screen is `aria-hidden` while covered. */
  const isIn = (frames: string, text: Element) => {
    const frame = text.closest(frames);
    return !!frame && frame !== surface && surface.contains(frame);
  };
  const isFree = (text: Element) =>
    !!text.textContent?.trim() &&
    !text.matches(HEADINGS) &&
    !isIn(`[aria-hidden="true"], ${CONTROLS}`, text) &&
    !text.querySelector(CONTROLS);
  /** Text that doesn't name what the surface opens: a remark above the title, or a score inside a labelled element. */
  const isAside = (text: Element) => isIn('[role="note"], [aria-label]', text);
  let aside: Element | undefined;
  for (const text of surface.querySelectorAll(TEXTS)) {
    if (!isFree(text)) continue;
    if (!isAside(text)) return text;
    aside ??= text;
  }
  return aside;
}

/**
 * Gives a pressable card its role. Controls must not be nested: if the card contains a menu or links, its first text,
 * usually the title, becomes the control instead, and events there bubble up to the card.
 */
export function describeSurface(surface: HTMLElement, role: string) {
  const last = surface.querySelector(`[${STAND_IN}]`);
  if (!surface.querySelector(CONTROLS)) {
    if (last) release(last);
    writeAttribute(surface, 'role', role);
    writeAttribute(surface, 'tabindex', '0');
    return;
  }

  writeAttribute(surface, 'role', surface.ariaLabel ? 'group' : undefined);
  surface.removeAttribute('tabindex');

  const standIn = findStandIn(surface);
  if (last && last !== standIn) release(last);
  if (!standIn) return;
  writeAttribute(standIn, STAND_IN, 'true');
  writeAttribute(standIn, 'role', role);
  writeAttribute(standIn, 'tabindex', '0');
}
