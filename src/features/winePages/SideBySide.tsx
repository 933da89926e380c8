import type { ReactNode } from 'react';

import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text, type TextProps } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type SideBySideProps = {
  label: string;
  labelWeight?: TextProps['weight'];
  /** Text, or a component that renders text. */
  children: ReactNode;
  hasRule?: boolean;
};

export function SideBySide({ label, labelWeight, children, hasRule = false }: SideBySideProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <FlexRow style={[styles.row, hasRule && styles.rule]}>
      <Text color={theme.colors.gray[500]} style={styles.label} variant="bodyMedium" weight={labelWeight}>
        {label}
      </Text>
      <Text style={styles.value} variant="bodyMedium">
        {children}
      </Text>
    </FlexRow>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { alignItems: 'baseline', gap: spacing.large, paddingVertical: spacing.base },
  rule: { borderBottomColor: colors.border, borderBottomWidth: spacing.hairline },
  label: { flex: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
}));
