import { useEffect, useRef } from 'react';
import { Easing, useSharedValue, withTiming, type SharedValue } from 'react-native-reanimated';

import type { RectangularGuide } from './getRectangularGuide';

const MOVE = { duration: 300, easing: Easing.elastic(1) };

/** Vertical position of the mask's clear area, while it moves to the guide of another mode. */
export type GuideHole = Record<'y' | 'height', SharedValue<number>>;

/** For the screen, not for the mask: that is unmounted together with the camera, which restarts when the mode changes. */
export function useGuideHole({ y, height }: RectangularGuide, isBarcodeMode: boolean): GuideHole {
  const top = useSharedValue(y);
  const holeHeight = useSharedValue(height);

  const lastMode = useRef(isBarcodeMode);
  useEffect(() => {
    // Animates only changes of the mode: while the screen is resized, each step would restart the animation, and the
    // hole would lag behind the marks.
    const place = (to: number) => (lastMode.current === isBarcodeMode ? to : withTiming(to, MOVE));
    top.set(place(y));
    holeHeight.set(place(height));
    lastMode.current = isBarcodeMode;
  }, [height, holeHeight, isBarcodeMode, top, y]);

  return { y: top, height: holeHeight };
}
