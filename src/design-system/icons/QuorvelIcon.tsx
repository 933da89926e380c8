import { memo, type ComponentProps } from 'react';
import type { GestureResponderEvent, StyleProp, ViewStyle } from 'react-native';

import { getHitSlop } from '@/platform/elements/pressable/room';

import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { scaleIconSize } from './iconSizes';
import { QuorvelIconSet } from './QuorvelIconSet';

const HIT_SLOP = 8;

/** Screen readers pass over a picture that has no words of its own: it repeats what stands beside it. */
const isDecoration = ({ accessibilityLabel, 'aria-label': label }: Partial<QuorvelIconProps>) =>
  !accessibilityLabel && !label;

export type QuorvelIconProps = Omit<ComponentProps<typeof QuorvelIconSet>, 'onPress'> & {
  onPress?: (event: GestureResponderEvent) => void;
  pressableStyle?: StyleProp<ViewStyle>;
};

/** Remembered, since a row of a long list that takes another wine keeps most of its glyphs. */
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
