import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLastOrder, isBlockedSince } from '../../backKey/index.web';
import { returnFocus } from './lastFocus';
import type { CoveredPartProps, CoveringLayerProps, SetInert } from './types';

/** A sheet may open over a part while another one still slides away from it: the part opens once nobody holds it. */
const holders = new WeakMap<HTMLElement, Set<object>>();

function setHeld(part: HTMLElement, holder: object, isHeld: boolean) {
  const held = holders.get(part) ?? new Set();
  holders.set(part, held);
  if (isHeld) held.add(holder);
  else held.delete(holder);
  part.inert = held.size > 0;
}

export const setInert: SetInert = (part, isInert) => {
  if (part) setHeld(part as unknown as HTMLElement, setInert, isInert);
};

/** For a sheet to slide in. */
const SLIDE_MS = 300;

/**
 * Closes parts off, and gives the function that opens them. Browsers go through all of their elements for it: cheap phones
 * would show what covers them that much later. The focus has left them already, and only the Tab key could bring it back.
 */
function makeInert(findParts: () => HTMLElement[], onClosed?: () => void) {
  let parts: HTMLElement[] = [];
  const close = () => {
    stopWaiting();
    parts = findParts();
    for (const part of parts) setHeld(part, close, true);
    onClosed?.();
  };
  const closeForKey = ({ key }: KeyboardEvent) => {
    if (key === 'Tab') close();
  };
  const timer = setTimeout(close, SLIDE_MS);
  document.addEventListener('keydown', closeForKey, true);
  const stopWaiting = () => {
    clearTimeout(timer);
    document.removeEventListener('keydown', closeForKey, true);
  };
  return () => {
    stopWaiting();
    for (const part of parts) setHeld(part, close, false);
  };
}

/** A part of the app below a layer or out of sight: neither the keyboard nor a screen reader gets there meanwhile. */
export function CoveredPart({ isCovered, style = styles.part, ...rest }: CoveredPartProps) {
  const part = useRef<View>(null);
  useEffect(() => (isCovered ? makeInert(() => [part.current as unknown as HTMLElement]) : undefined), [isCovered]);
  return <View {...rest} ref={part} style={style} />;
}

/** Everything behind the layer. */
function getPartsBelow(layer: HTMLElement) {
  const parts: HTMLElement[] = [];
  for (let node: Element | null = layer; node; node = node.parentElement) {
    for (let part = node.previousElementSibling; part; part = part.previousElementSibling) {
      if (part instanceof HTMLElement) parts.push(part);
    }
  }
  return parts;
}

/** Something that lies over the app until the member is done with it. It takes the focus and gives it back. */
export function CoveringLayer({ isLeaving = false, onLeave, children }: CoveringLayerProps) {
  const layer = useRef<View>(null);
  const [start] = useState(getLastOrder);

  const leaveByKey = useEffectEvent(({ key, target }: KeyboardEvent) => {
    const isMeant = target === document.body || (layer.current as unknown as HTMLElement).contains(target as Node);
    if (key === 'Escape' && isMeant && !isBlockedSince(start)) onLeave();
  });

  const findPartsBelow = useEffectEvent(() =>
    isLeaving ? [] : getPartsBelow(layer.current as unknown as HTMLElement),
  );

  useEffect(() => {
    const element = layer.current as unknown as HTMLElement;
    const takeFocus = () => element.focus({ preventScroll: true });
    // Until the parts below are closed off, the layer itself holds back presses: a sheet's backdrop is not yet there.
    element.style.setProperty('pointer-events', 'auto', 'important');
    const openBelow = makeInert(
      () => findPartsBelow(),
      () => {
        element.style.removeProperty('pointer-events');
        const focused = document.activeElement;
        // A field of a screen that opens below took it meanwhile.
        if (focused === document.body || focused?.closest('[inert]')) takeFocus();
      },
    );
    // The kit's backdrop is a button, also where a tap on it does nothing.
    for (const backdrop of element.querySelectorAll('button[disabled][aria-label=""]')) backdrop.ariaHidden = 'true';
    // A field of the layer may have taken the focus already.
    if (!element.contains(document.activeElement)) takeFocus();
    // Inputs keep their keys to themselves, so this listens before them.
    document.addEventListener('keydown', leaveByKey, true);
    return () => {
      document.removeEventListener('keydown', leaveByKey, true);
      openBelow();
      // After the covered part can be focused again.
      setTimeout(returnFocus);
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
