/** Texts of React Native Web, of which the outermost carry a writing direction. */
const TEXTS = '[dir]';
const HEADINGS = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const STAND_IN = 'data-stand-in';
const CONTROLS = `a, button, input, textarea, ${['button', 'link', 'checkbox', 'radio', 'switch', 'slider', 'tab']
  .map((role) => `[role="${role}"]:not([${STAND_IN}])`)
  .join(', ')}`;

/** Browsers look for styles to change after every writing, even when the value stays. */
export function writeAttribute(element: Element, name: string, value: string | undefined) {
  if (!value) element.removeAttribute(name);
  else if (element.getAttribute(name) !== value) element.setAttribute(name, value);
}

function release(standIn: Element) {
  for (const name of [STAND_IN, 'role', 'tabindex']) standIn.removeAttribute(name);
}

/** The text by which a screen reader or the keyboard presses a surface that holds controls of its own. */
function findStandIn(surface: Element) {
  /** Only within the surface: its whole screen is hidden while another covers it. */
  const isIn = (frames: string, text: Element) => {
    const frame = text.closest(frames);
    return !!frame && frame !== surface && surface.contains(frame);
  };
  const isFree = (text: Element) =>
    !!text.textContent?.trim() &&
    !text.matches(HEADINGS) &&
    !isIn(`[aria-hidden="true"], ${CONTROLS}`, text) &&
    !text.querySelector(CONTROLS);
  /** A remark above the title doesn't say what opens, nor does a score, which has words of its own around it. */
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
 * A card that opens something may hold a menu or links, and a control must not stand in another. So the card stays a
 * plain box for the mouse, and its first text, usually the title, becomes the control: what happens there rises to it.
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
