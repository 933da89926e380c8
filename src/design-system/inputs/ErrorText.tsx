import { use, useEffect, useRef } from 'react';
import type { Text as NativeText } from 'react-native';

import { announce } from '../text/announce';
import { getPlainText } from '../text/getPlainText';
import { Text, type TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ShowErrorContext } from './ShowErrorContext';

/** Error below a field, announced to screen readers when it appears or changes. */
export function ErrorText({ children, style, ...rest }: TextProps) {
  const theme = useCustomTheme();
  const text = getPlainText(children);

  const element = useRef<NativeText>(null);
  const showError = use(ShowErrorContext);

  useEffect(() => {
    announce({ message: `Error alert: ${text}`, queue: true, delay: 0 });
    if (element.current) showError(element.current);
  }, [showError, text]);

  return (
    <Text
      accessibilityRole="alert"
      // Otherwise browsers would announce it twice.
      aria-live="off"
      color={theme.colors.red[600]}
      ref={element}
      variant="bodySmall"
      {...rest}
      style={[getStyles(theme).text, style]}
    >
      {children}
    </Text>
  );
}

const getStyles = themed(({ spacing }) => ({ text: { marginTop: spacing.base } }));
