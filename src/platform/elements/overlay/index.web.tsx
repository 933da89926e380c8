import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { getLastOrder, isBlockedSince } from '../../backKey/index.web';
import { returnFocus } from './lastFocus';
import type { CoveredPartProps, OverlayProps, SetInert } from './types';

export { focusField } from './lastFocus';

/** Counts references: a sheet may open over a part while another one is still sliding away from it. */
const referencesByPart = new WeakMap<HTMLElement, Set<object>>();

function setReference(part: HTMLElement, owner: object, isInert: boolean) {
  const references = referencesByPart.get(part) ?? new Set();
  referencesByPart.set(part, references);
  if (isInert) references.add(owner);
  else references.delete(owner);
  part.inert = references.size > 0;
}

export const setInert: SetInert = (part, isInert) => {
  if (part) setReference(part as unknown as HTMLElement, setInert, isInert);
};

const SLIDE_MS = 300;

/**
 * Makes parts `inert` and returns the function that undoes it. Waits until the layer has slid in: browsers visit all
 * elements for this, which would delay the layer on low-end phones. The focus has left the parts already, and only the
 * Tab key could bring it back, so Tab ends the wait.
 */
function makeInert(findParts: () => HTMLElement[], onClosed?: () => void) {
  let parts: HTMLElement[] = [];
  const close = () => {
    stopWaiting();
    parts = findParts();
    for (const part of parts) setReference(part, close, true);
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
    for (const part of parts) setReference(part, close, false);
  };
}

/** Content that is `inert` while covered or off-screen: neither the keyboard nor screen readers reach it. */
export function CoveredPart({ isCovered, style = styles.part, ...rest }: CoveredPartProps) {
  const part = useRef<View>(null);
  useEffect(() => (isCovered ? makeInert(() => [part.current as unknown as HTMLElement]) : undefined), [isCovered]);
  return <View {...rest} ref={part} style={style} />;
}

function getPartsBelow(layer: HTMLElement) {
  const parts: HTMLElement[] = [];
  for (let node: Element | null = layer; node; node = node.parentElement) {
    for (let part = node.previousElementSibling; part; part = part.previousElementSibling) {
      if (part instanceof HTMLElement) parts.push(part);
    }
  }
  return parts;
}

/** Wraps a sheet, dialog or other overlay. Takes the focus, and restores it on unmount. */
export function Overlay({ isLeaving = false, onLeave, children }: OverlayProps) {
  const layer = useRef<View>(null);
  const [start] = useState(getLastOrder);

  const leaveByKey = useEffectEvent(({ key, target }: KeyboardEvent) => {
    const element = layer.current as HTMLElement | null;
    // The listener is removed a moment later than the layer.
    if (!element) return;
    const isTarget = target === document.body || element.contains(target as Node);
    if (key === 'Escape' && isTarget && !isBlockedSince(start)) onLeave();
  });

  const findPartsBelow = useEffectEvent(() =>
    isLeaving ? [] : getPartsBelow(layer.current as unknown as HTMLElement),
  );

  useEffect(() => {
    const element = layer.current as unknown as HTMLElement;
    const focusLayer = () => element.focus({ preventScroll: true });
    // Until the parts below are `inert`, the layer itself blocks presses: a sheet's backdrop isn't there yet.
    element.style.setProperty('pointer-events', 'auto', 'important');
    const openBelow = makeInert(
      () => findPartsBelow(),
      () => {
        element.style.removeProperty('pointer-events');
        const focused = document.activeElement;
        // A field of a screen that opened below may have taken the focus.
        if (focused === document.body || focused?.closest('[inert]')) focusLayer();
      },
    );
    // `BottomSheetBackdrop` is a button even if pressing it does nothing.
    for (const backdrop of element.querySelectorAll('button[disabled][aria-label=""]')) backdrop.ariaHidden = 'true';
    if (!element.contains(document.activeElement)) focusLayer();
    // In the capture phase, because inputs stop the propagation of their keys.
    document.addEventListener('keydown', leaveByKey, true);
    return () => {
      document.removeEventListener('keydown', leaveByKey, true);
      openBelow();
      // Deferred until the covered part can be focused again.
      setTimeout(returnFocus);
    };
  }, []);

  return (
    <View {...{ dataSet: { overlay: '' }, tabIndex: -1 as const }} ref={layer} style={styles.layer}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  part: { flex: 1 },
  // With `outline-style: auto` browsers ignore the width.
  layer: { ...StyleSheet.absoluteFill, outlineStyle: 'solid', outlineWidth: 0, pointerEvents: 'box-none' },
});
