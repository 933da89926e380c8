import debounce from 'es-toolkit/compat/debounce';
import { useMemo, type Ref } from 'react';
import {
  StyleSheet,
  type GestureResponderEvent,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { DEBOUNCE_OPTIONS } from '@/constants/interaction';
import { PlatformPressable } from '@/platform/elements/pressable';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Shorter than that of buttons with a label: icons, rows and tabs are pressed one after the other. */
const DEBOUNCE_TIME_MS = 500;

const PRESSED_OPACITY = 0.5;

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
  onPress,
  meta,
  debounceTimeMs = DEBOUNCE_TIME_MS,
  debounceOptions = DEBOUNCE_OPTIONS,
  opacityEffect = true,
  pressedStyle,
  style,
  accessibilityLabel,
  ...rest
}: DebouncedPressableProps) {
  const { track } = useMixpanel();

  // The wait lives in this function: a new handler starts without one.
  const handlePress = useMemo(() => {
    const press = (event: GestureResponderEvent) => {
      if (meta) track(meta.event ?? EVENTS.PRESS, meta);
      onPress?.(event);
    };
    return debounce(press, debounceTimeMs, debounceOptions);
  }, [debounceOptions, debounceTimeMs, meta, onPress, track]);

  // A picture that only some screens make pressable is no stop for the keyboard on the others.
  const isIdle = !onPress && !meta;

  const getStyle = ({ pressed }: { pressed: boolean }) => [
    { opacity: pressed && opacityEffect ? PRESSED_OPACITY : 1 },
    style as StyleProp<ViewStyle>,
    pressed && pressedStyle,
    isIdle && styles.idle,
  ];

  return (
    <PlatformPressable
      accessibilityRole="button"
      tabIndex={isIdle ? -1 : undefined}
      {...rest}
      accessibilityLabel={decodeHtmlEntities(accessibilityLabel) ?? undefined}
      onPress={handlePress}
      style={typeof style === 'function' ? style : getStyle}
    />
  );
}

const styles = StyleSheet.create({ idle: { cursor: 'auto' } });
