import { debounce } from 'es-toolkit/function/debounce';
import { useMemo, type KeyboardEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { DEBOUNCE_OPTIONS, DEBOUNCE_TIME_MS } from '@/constants/interaction';

import { useCustomTheme } from '../theme/useCustomTheme';
import { Text, type TextProps } from './Text';

type InlineLinkProps = Omit<TextProps, 'onPress'> & { onPress?: (event: GestureResponderEvent) => void };

/** Browsers don't press texts on Enter, and the card around the link must not handle that key itself. */
function pressByKey(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter') return;
  event.stopPropagation();
  event.currentTarget.click();
}

export function InlineLink({ onPress, ...rest }: InlineLinkProps) {
  const { colors } = useCustomTheme();
  // Memoized: a new function at each render would reset the debounce.
  const press = useMemo(() => onPress && debounce(onPress, DEBOUNCE_TIME_MS, DEBOUNCE_OPTIONS), [onPress]);
  return (
    <Text
      accessibilityRole={press && 'link'}
      color={colors.khaki[700]}
      onPress={press}
      suppressHighlighting
      {...(press && { onKeyDown: pressByKey })}
      {...rest}
    />
  );
}
