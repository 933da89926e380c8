import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type DataItemProps = {
  label?: string;
  value?: ReactNode;
  numberOfLines?: number;
  /** `false` for a value that isn't text. */
  wrapInTextElement?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function DataItem({ label, value, numberOfLines, wrapInTextElement = true, style }: DataItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <View accessible style={[styles.column, style]}>
      {!!label && (
        <Text variant="bodySmall" weight="semibold">
          {label}
        </Text>
      )}
      {wrapInTextElement ? (
        <Text color={theme.colors.gray[500]} numberOfLines={numberOfLines} variant="bodySmall">
          {value}
        </Text>
      ) : (
        value
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ column: { flexDirection: 'column', gap: spacing.smaller } }));
