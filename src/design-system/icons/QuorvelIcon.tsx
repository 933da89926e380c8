import { memo, type ComponentProps } from 'react';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

import { getHitSlop } from '@/platform/elements/pressable/touchTarget';

import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { scaleIconSize } from './iconSizes';
import { QuorvelIconSet } from './QuorvelIconSet';

const HIT_SLOP = 8;

/** Icons without a label repeat the text beside them, so screen readers skip them. */
const isDecoration = ({ accessibilityLabel, 'aria-label': label }: Partial<QuorvelIconProps>) =>
  !accessibilityLabel && !label;

export type QuorvelIconProps = Omit<ComponentProps<typeof QuorvelIconSet>, 'onPress'> & {
  onPress?: (event: GestureResponderEvent) => void;
  pressableStyle?: StyleProp<ViewStyle>;
};

/** Memoized: a list row that is recycled for another wine keeps most of its icons. */
export const QuorvelIcon = memo(function QuorvelIcon({
  name,
  size = 24,
  color,
  style,
  onPress,
  pressableStyle,
  ...rest
}: QuorvelIconProps) {
  const glyph = (
    <QuorvelIconSet
      accessibilityRole="image"
      aria-hidden={isDecoration(rest) || undefined}
      {...rest}
      color={color}
      name={name}
      size={scaleIconSize(size)}
      style={style}
    />
  );
  if (!onPress) return glyph;

  return (
    <DebouncedPressable
      hitSlop={Math.max(HIT_SLOP, getHitSlop(scaleIconSize(size)))}
      onPress={onPress}
      opacityEffect={false}
      style={pressableStyle}
    >
      {glyph}
    </DebouncedPressable>
  );
});
