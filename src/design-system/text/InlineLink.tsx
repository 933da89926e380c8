import debounce from 'es-toolkit/compat/debounce';
import { useMemo, type KeyboardEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { DEBOUNCE_OPTIONS, DEBOUNCE_TIME_MS } from '@/constants/interaction';

import { useCustomTheme } from '../theme/useCustomTheme';
import { Text, type TextProps } from './Text';

type InlineLinkProps = Omit<TextProps, 'onPress'> & { onPress?: (event: GestureResponderEvent) => void };

/** Browsers press no text by themselves, and the card around it must not take the key for its own. */
function pressByKey(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Enter') return;
  event.stopPropagation();
  event.currentTarget.click();
}

/** A link within a running text. Of several quick presses only the first one counts. */
export function InlineLink({ onPress, ...rest }: InlineLinkProps) {
  const { colors } = useCustomTheme();
  // Built anew at each drawing, it would forget the press before.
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
