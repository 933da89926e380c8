import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLastOrder, isHeldSince } from '../backKey/index.web';
import type { CoveredPartProps, CoveringLayerProps, SetInert } from './types';

export const setInert: SetInert = (part, isInert) => {
  if (part) (part as unknown as HTMLElement).inert = isInert;
};

/** A part of the app below a layer or out of sight: neither the keyboard nor a screen reader gets there meanwhile. */
export const CoveredPart = ({ isCovered, style = styles.part, ...rest }: CoveredPartProps) => (
  <View {...rest} ref={(part) => setInert(part, isCovered)} style={style} />
);

const getLayer = (element: Element) => element.closest('[data-covering-layer]');

/** What had the keyboard's focus last in each layer and below them all, the latest first. */
let lastFocused: Element[] = [];
/** From the start on, so that the first layer knows whom it took the focus from. */
export const rememberFocus = () =>
  document.addEventListener('focusin', ({ target }) => {
    if (!(target instanceof Element)) return;
    const elsewhere = lastFocused.filter((other) => other.isConnected && getLayer(other) !== getLayer(target));
    lastFocused = [target, ...elsewhere];
  });

const isVisible = (element: Element) => element.checkVisibility() && !element.closest('[aria-hidden="true"], [inert]');

/** Takes the focus when the element that had it is gone: the first field of a screen that has opened meanwhile. */
const getFieldInFront = () => [...document.querySelectorAll('[data-autofocus]')].findLast(isVisible);

/** Everything behind the layer that can still be focused. */
function getPartsBelow(layer: HTMLElement) {
  const parts: HTMLElement[] = [];
  for (let node: Element | null = layer; node; node = node.parentElement) {
    for (let part = node.previousElementSibling; part; part = part.previousElementSibling) {
      if (part instanceof HTMLElement && !part.inert) parts.push(part);
    }
  }
  return parts;
}

/** Something that lies over the app until the member is done with it. It takes the focus and gives it back. */
export function CoveringLayer({ onLeave, children }: CoveringLayerProps) {
  const layer = useRef<View>(null);
  const [start] = useState(getLastOrder);

  const leaveByKey = useEffectEvent(({ key, target }: KeyboardEvent) => {
    const isMeant = target === document.body || (layer.current as unknown as HTMLElement).contains(target as Node);
    if (key === 'Escape' && isMeant && !isHeldSince(start)) onLeave();
  });

  useEffect(() => {
    const element = layer.current as unknown as HTMLElement;
    // A field of the layer may have taken the focus already.
    const openers = lastFocused.filter((other) => !element.contains(other));
    const partsBelow = getPartsBelow(element);
    for (const part of partsBelow) part.inert = true;
    // The kit's backdrop is a button, also where a tap on it does nothing.
    for (const backdrop of element.querySelectorAll('button[disabled][aria-label=""]')) backdrop.ariaHidden = 'true';
    if (!element.contains(document.activeElement)) element.focus({ preventScroll: true });
    // Inputs keep their keys to themselves, so this listens before them.
    document.addEventListener('keydown', leaveByKey, true);
    return () => {
      document.removeEventListener('keydown', leaveByKey, true);
      for (const part of partsBelow) part.inert = false;
      // After the covered part can be focused again, and only when nobody else has taken the focus.
      setTimeout(() => {
        if (document.activeElement !== document.body) return;
        const next = openers.find(isVisible) ?? getFieldInFront();
        if (next instanceof HTMLElement) next.focus({ preventScroll: true });
      });
    };
  }, []);

  return (
    <View {...{ dataSet: { coveringLayer: '' }, tabIndex: -1 as const }} ref={layer} style={styles.layer}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { flex: 1 },
  // With the browser's own style of outline its width would not count.
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0, pointerEvents: 'box-none' },
});
