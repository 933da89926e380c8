import { useRef, type ComponentType } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';

import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { useSliderDrag } from './useSliderDrag';

type SliderDrag = { previousValue: number | undefined; newValue: number };

type SliderProps = {
  /** The first element is the position of the marker. */
  values: readonly number[];
  min: number;
  max: number;
  /** Receives `undefined` at the position below `min`, which means "no value". */
  setRating?: (value: number | undefined) => void;
  setTextRating?: (text: string) => void;
  noValueFallbackText?: string;
  onValuesChangeFinish?: (drag: SliderDrag) => void;
  isDisabled?: boolean;
  /** Allowed positions. Defaults to all whole numbers. */
  optionsArray?: readonly number[];
  /** Length of the whole track. The marker stays within it. */
  sliderLength?: number;
  /** Shows the position above the marker. */
  enableLabel?: boolean;
  customLabel?: ComponentType<{ value: number }>;
  customMarker?: ComponentType<{ currentValue: number; enabled: boolean; pressed: boolean }>;
  markerOffsetX?: number;
  trackStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
};

const MARKER_SIZE = 24;
const HALF_MARKER = MARKER_SIZE / 2;

/** Steps that each key moves the marker, in browsers. */
const KEYS: Record<string, number> = {
  ArrowLeft: -1,
  ArrowDown: -1,
  ArrowRight: 1,
  ArrowUp: 1,
  PageDown: -10,
  PageUp: 10,
  Home: -Infinity,
  End: Infinity,
};

/** Index in `positions`. Fractional for a value between two of them, for example 92.5, which was set elsewhere. */
function findStep(positions: readonly number[], value: number) {
  const next = positions.findIndex((position) => position >= value);
  if (next < 1) return next < 0 ? positions.length - 1 : 0;
  const [from, to] = [positions[next - 1]!, positions[next]!];
  return next - (to - value) / (to - from);
}

export function Slider({
  values,
  min,
  max,
  setRating,
  setTextRating,
  noValueFallbackText = '',
  onValuesChangeFinish,
  isDisabled = false,
  optionsArray,
  sliderLength = 280,
  enableLabel = false,
  customLabel: Label = PlainLabel,
  customMarker: Marker,
  markerOffsetX = 0,
  trackStyle,
  style,
  accessibilityLabel,
}: SliderProps) {
  const styles = getStyles(useCustomTheme());
  const positions = optionsArray ?? Array.from({ length: max - min + 2 }, (_, index) => min - 1 + index);
  const lastStep = positions.length - 1;
  const position = values[0] ?? min - 1;
  const step = findStep(positions, position);
  const previousValue = useRef(values[0]);
  const trackLength = Math.max(0, sliderLength - MARKER_SIZE);

  const move = (next: number) => {
    const moved = positions[next] ?? position;
    const value = moved < min ? undefined : moved;
    setTextRating?.(value ? String(value) : noValueFallbackText);
    setRating?.(value);
  };
  const finish = (last: number) => {
    const newValue = positions[last] ?? position;
    onValuesChangeFinish?.({ previousValue: previousValue.current, newValue });
    previousValue.current = newValue;
  };
  const stepBy = (change: number) => {
    const start = change > 0 ? Math.floor(step) : Math.ceil(step);
    const next = Math.min(Math.max(start + change, 0), lastStep);
    if (isDisabled || next === step) return;
    move(next);
    finish(next);
  };

  const { isDragging, tapResponder, dragResponder } = useSliderDrag({
    step,
    lastStep,
    length: trackLength,
    start: HALF_MARKER,
    isDisabled,
    onMove: move,
    onEnd: finish,
  });
  const markerStart = (step / lastStep) * trackLength;

  const pressKey = (event: { key: string; preventDefault: () => void }) => {
    const change = KEYS[event.key];
    if (!change) return;
    event.preventDefault();
    stepBy(change);
  };

  return (
    <View
      accessible
      accessibilityActions={[{ name: 'decrement' }, { name: 'increment' }]}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="adjustable"
      accessibilityState={{ disabled: isDisabled }}
      aria-valuemax={max}
      aria-valuemin={min - 1}
      aria-valuenow={position}
      aria-valuetext={position < min ? noValueFallbackText : String(position)}
      onAccessibilityAction={({ nativeEvent }) => stepBy(nativeEvent.actionName === 'increment' ? 1 : -1)}
      style={[styles.container, enableLabel && styles.labelled, { width: sliderLength }, style]}
      tabIndex={isDisabled ? -1 : 0}
      {...{ onKeyDown: pressKey }}
      {...dragResponder}
    >
      <View {...tapResponder} style={StyleSheet.absoluteFill} />
      <View pointerEvents="none" style={[styles.track, trackStyle]}>
        <View style={[styles.selected, { width: step && markerStart + HALF_MARKER }]} />
      </View>
      <View pointerEvents="none" style={[styles.marker, { left: markerStart + markerOffsetX }]}>
        {enableLabel && <Label value={position} />}
        {Marker ? (
          <Marker currentValue={position} enabled={!isDisabled} pressed={isDragging} />
        ) : (
          <View style={[styles.circle, (isDragging || isDisabled) && styles.greyed]} />
        )}
      </View>
    </View>
  );
}

const PlainLabel = ({ value }: { value: number }) => (
  <Text style={{ position: 'absolute', top: -HALF_MARKER }} variant="bodySmall">
    {value}
  </Text>
);

const getStyles = themed(({ colors, roundness, spacing }) => ({
  container: {
    height: 40,
    marginLeft: 21,
    userSelect: 'none',
    // Otherwise browsers take a drag to the right for a back swipe.
    ...({ touchAction: 'pan-y' } as ViewStyle),
  },
  labelled: { marginTop: HALF_MARKER },
  track: { backgroundColor: colors.gray[200], borderRadius: roundness, height: 8, marginTop: 16, overflow: 'hidden' },
  selected: { backgroundColor: colors.primary, height: '100%' },
  marker: { alignItems: 'center', position: 'absolute', top: 0, width: MARKER_SIZE },
  circle: {
    backgroundColor: colors.white,
    borderRadius: MAX_BORDER_RADIUS,
    elevation: 5,
    height: MARKER_SIZE,
    marginTop: spacing.base,
    shadowColor: colors.black,
    shadowOffset: { height: 0, width: 0 },
    shadowOpacity: 0.25,
    shadowRadius: 5,
    width: MARKER_SIZE,
  },
  greyed: { backgroundColor: colors.gray[100] },
}));
