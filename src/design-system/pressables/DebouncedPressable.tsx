import { debounce } from 'es-toolkit/compat';
import { useMemo, type Ref } from 'react';
import type { GestureResponderEvent, PressableProps, StyleProp, View, ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/analytics/vocabulary';
import { PlatformPressable } from '@/platform/pressable';

/** Shorter than that of buttons with a label: icons, rows and tabs are pressed one after the other. */
export const DEBOUNCE_TIME_MS = 500;
export const DEBOUNCE_OPTIONS = { leading: true, trailing: false };

const PRESSED_OPACITY = 0.5;

const ignorePress = () => {};

export type DebouncedPressableProps = Omit<PressableProps, 'onPress'> & {
  ref?: Ref<View>;
  onPress?: (event: GestureResponderEvent) => void;
  /** Sent as an event, under its own `event` name or as a plain press, before `onPress` runs. */
  meta?: AnalyticsMeta;
  debounceTimeMs?: number;
  debounceOptions?: { leading?: boolean; trailing?: boolean };
  opacityEffect?: boolean;
  pressedStyle?: StyleProp<ViewStyle>;
};

/** The app's touchable element. The first press of a burst acts, the others only make the wait longer. */
export function DebouncedPressable({
  onPress = ignorePress,
  meta,
  debounceTimeMs = DEBOUNCE_TIME_MS,
  debounceOptions = DEBOUNCE_OPTIONS,
  opacityEffect = true,
  pressedStyle,
  style,
  ...rest
}: DebouncedPressableProps) {
  const { track } = useMixpanel();

  // The wait lives in this function: a new handler starts without one.
  const handlePress = useMemo(() => {
    const press = (event: GestureResponderEvent) => {
      if (meta) track(meta.event ?? EVENTS.PRESS, meta);
      onPress(event);
    };
    return debounce(press, debounceTimeMs, debounceOptions);
  }, [debounceOptions, debounceTimeMs, meta, onPress, track]);

  const getStyle = ({ pressed }: { pressed: boolean }) => [
    { opacity: pressed && opacityEffect ? PRESSED_OPACITY : 1 },
    style as StyleProp<ViewStyle>,
    pressed && pressedStyle,
  ];

  return (
    <PlatformPressable
      accessibilityRole="button"
      {...rest}
      onPress={handlePress}
      style={typeof style === 'function' ? style : getStyle}
    />
  );
}
