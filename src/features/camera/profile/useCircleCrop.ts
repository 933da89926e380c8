import { useState } from 'react';
import { useWindowDimensions, type LayoutChangeEvent } from 'react-native';
import { Gesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';

import type { Picture } from '@/platform/imageEditor/types';

import { getCropFrame, getCropImageConfig, getFitScale, clampToFrame, type CropFrame } from './circleCrop';

const CENTRE = { x: 0, y: 0 };

/** Gestures that move and zoom a photo behind a circle, without re-renders. */
export function useCircleCrop(photo: Picture, isFixed: boolean) {
  const window = useWindowDimensions();
  const [frame, setFrame] = useState<CropFrame>();
  const fitScale = frame ? getFitScale(photo, frame) : 1;

  const scale = useSharedValue(1);
  const pinch = useSharedValue(1);
  /** From the centre, in pixels of the photo. */
  const offset = useSharedValue(CENTRE);
  /** In points, during a pan gesture. */
  const drag = useSharedValue(CENTRE);

  const onLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const measured = getCropFrame(layout, window.height);
    const fit = getFitScale(photo, measured);
    setFrame(measured);
    scale.set(fit);
    offset.set(clampToFrame(photo, measured, fit, CENTRE));
  };

  const commit = (newScale: number, newOffset: typeof CENTRE) => {
    'worklet';
    if (!frame) return;
    const limited = Math.max(newScale, fitScale);
    scale.set(limited);
    offset.set(clampToFrame(photo, frame, limited, newOffset));
  };

  const pinching = Gesture.Pinch()
    .enabled(!isFixed)
    .onUpdate((event) => pinch.set(event.scale))
    .onEnd((event) => {
      pinch.set(1);
      commit(scale.get() * event.scale, offset.get());
    });
  const panning = Gesture.Pan()
    .enabled(!isFixed)
    .onUpdate(({ translationX, translationY }) => drag.set({ x: translationX, y: translationY }))
    .onEnd(({ translationX, translationY }) => {
      const { x, y } = offset.get();
      drag.set({ x: 0, y: 0 });
      commit(scale.get(), { x: x + translationX / scale.get(), y: y + translationY / scale.get() });
    });
  const resetting = Gesture.Tap()
    .enabled(!isFixed)
    .numberOfTaps(2)
    .onEnd(() => commit(fitScale, { x: 0, y: 0 }));
  const gesture = Gesture.Simultaneous(pinching, panning, resetting);

  const photoStyle = useAnimatedStyle(() => {
    const shown = Math.max(scale.get() * pinch.get(), Math.min(fitScale, 1));
    return {
      transform: [
        { translateX: offset.get().x * shown + drag.get().x },
        { translateY: offset.get().y * shown + drag.get().y },
        { scale: shown / fitScale },
      ],
    };
  });

  return {
    frame,
    onLayout,
    gesture,
    /** Just large enough to fill the circle, because full-size photos take too much memory. */
    photoSize: { width: photo.width * fitScale, height: photo.height * fitScale },
    photoStyle,
    getCrop: () => frame && getCropImageConfig(photo, frame, scale.get(), offset.get()),
  };
}
