import { useState, type Ref } from 'react';
import {
  Pressable,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type PressableProps,
  type View,
} from 'react-native';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';

import { isStrayTap } from './strayTap';
import { getHitSlop } from './touchTarget';

type HitSlop = { vertical: number; horizontal: number };

/** Extends the touch target of small controls with `hitSlop`, and ignores stray taps. */
export function NativePressable({ hitSlop, onLayout, onPress, ...rest }: PressableProps & { ref?: Ref<View> }) {
  const [{ vertical, horizontal }, setHitSlop] = useState<HitSlop>({ vertical: 0, horizontal: 0 });

  const measure = (event: LayoutChangeEvent) => {
    const { height, width } = event.nativeEvent.layout;
    const next = { vertical: getHitSlop(height), horizontal: getHitSlop(width) };
    if (next.vertical !== vertical || next.horizontal !== horizontal) setHitSlop(next);
    onLayout?.(event);
  };

  const press = (event: GestureResponderEvent) => {
    const { accessibilityLabel: label } = rest;
    const isLeaving = label === ACCESSIBILITY_LABELS.GO_BACK || label === ACCESSIBILITY_LABELS.CLOSE;
    if (!isStrayTap(event, isLeaving)) onPress?.(event);
  };

  // A surface that only contains other controls (`accessible={false}`) is large enough.
  const isSmall = vertical > 0 || horizontal > 0;
  const skipsMeasuring = hitSlop !== undefined || rest.accessible === false;
  const hitSlopInsets = isSmall ? { bottom: vertical, left: horizontal, right: horizontal, top: vertical } : undefined;

  return (
    <Pressable
      {...rest}
      hitSlop={hitSlop ?? hitSlopInsets}
      onLayout={skipsMeasuring ? onLayout : measure}
      onPress={press}
    />
  );
}
