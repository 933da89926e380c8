/** React Native Web sets `dir` on the outermost of nested texts. */
const TEXTS = '[dir]';
const HEADINGS = 'h1, h2, h3, h4, h5, h6, [role="heading"]';
const PROXY = 'data-proxy';
const CONTROLS = `a, button, input, textarea, ${['button', 'link', 'checkbox', 'radio', 'switch', 'slider', 'tab']
  .map((role) => `[role="${role}"]:not([${PROXY}])`)
  .join(', ')}`;

/** Browsers recalculate styles after every write, even of the same value. */
export function writeAttribute(element: Element, name: string, value: string | undefined) {
  if (!value) element.removeAttribute(name);
  else if (element.getAttribute(name) !== value) element.setAttribute(name, value);
}

function release(proxy: Element) {
  for (const name of [PROXY, 'role', 'tabindex']) proxy.removeAttribute(name);
}

/** The text that serves as the surface's button for the keyboard and screen readers. */
function findProxy(surface: Element) {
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
  const isSecondary = (text: Element) => isIn('[role="note"], [aria-label]', text);
  let secondary: Element | undefined;
  for (const text of surface.querySelectorAll(TEXTS)) {
    if (!isFree(text)) continue;
    if (!isSecondary(text)) return text;
    secondary ??= text;
  }
  return secondary;
}

/**
 * Gives a pressable card its role. Controls must not be nested: if the card contains a menu or links, its first text,
 * usually the title, becomes the control instead, and events there bubble up to the card.
 */
export function describeSurface(surface: HTMLElement, role: string) {
  const last = surface.querySelector(`[${PROXY}]`);
  if (!surface.querySelector(CONTROLS)) {
    if (last) release(last);
    writeAttribute(surface, 'role', role);
    writeAttribute(surface, 'tabindex', '0');
    return;
  }

  writeAttribute(surface, 'role', surface.ariaLabel ? 'group' : undefined);
  surface.removeAttribute('tabindex');

  const proxy = findProxy(surface);
  if (last && last !== proxy) release(last);
  if (!proxy) return;
  writeAttribute(proxy, PROXY, 'true');
  writeAttribute(proxy, 'role', role);
  writeAttribute(proxy, 'tabindex', '0');
}
