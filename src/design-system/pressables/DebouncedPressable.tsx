import { debounce } from 'es-toolkit/function/debounce';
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

/** Shorter than that of `Button`: icons, rows and tabs are pressed in quick succession. */
const DEBOUNCE_TIME_MS = 500;

const PRESSED_OPACITY = 0.5;

export type DebouncedPressableProps = Omit<PressableProps, 'onPress'> & {
  ref?: Ref<View>;
  onPress?: (event: GestureResponderEvent) => void;
  /** Tracked before `onPress` runs. Without an `event`, as `EVENTS.PRESS`. */
  meta?: AnalyticsMeta;
  debounceTimeMs?: number;
  debounceOptions?: Parameters<typeof debounce>[2];
  opacityEffect?: boolean;
  pressedStyle?: StyleProp<ViewStyle>;
};

/** The app's base pressable. Debounced: the first press of a burst runs `onPress`, the others restart the wait. */
export function DebouncedPressable({
  onPress,
  meta,
  debounceTimeMs = DEBOUNCE_TIME_MS,
  debounceOptions = DEBOUNCE_OPTIONS,
  opacityEffect = true,
  pressedStyle,
  style,
  accessibilityLabel,
  accessibilityHint,
  ...rest
}: DebouncedPressableProps) {
  const { track } = useMixpanel();

  // The function keeps the debounce state: a new handler resets it.
  const handlePress = useMemo(() => {
    const press = (event: GestureResponderEvent) => {
      if (meta) track(meta.event ?? EVENTS.PRESS, meta);
      onPress?.(event);
    };
    return debounce(press, debounceTimeMs, debounceOptions);
  }, [debounceOptions, debounceTimeMs, meta, onPress, track]);

  // Removed from the tab order if a press does nothing: some pictures are pressable only on some screens.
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
      accessibilityHint={decodeHtmlEntities(accessibilityHint) ?? undefined}
      accessibilityLabel={decodeHtmlEntities(accessibilityLabel) ?? undefined}
      onPress={handlePress}
      style={typeof style === 'function' ? style : getStyle}
    />
  );
}

const styles = StyleSheet.create({ idle: { cursor: 'auto' } });
