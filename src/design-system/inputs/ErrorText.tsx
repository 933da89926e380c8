import { use, useEffect, useRef } from 'react';
import type { Text as NativeText } from 'react-native';

import { announce } from '../text/announce';
import { getPlainText } from '../text/getPlainText';
import { Text, type TextProps } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ShowErrorContext } from './ShowErrorContext';

/** The text below a field that holds a mistake; screen readers speak it as it appears. */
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
      // Browsers would speak it a second time.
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
