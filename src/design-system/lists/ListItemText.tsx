import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text, type TextProps } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';

type ListItemTextProps = { title?: ReactNode; subtitle?: ReactNode; subtitle2?: ReactNode };

const isPlain = (content: ReactNode) => typeof content === 'string' || typeof content === 'number';

/** Styles plain text; elements are rendered as they are. */
function Subtitle({ children, weight }: { children: ReactNode; weight: TextProps['weight'] }) {
  const { colors } = useCustomTheme();
  if (!isPlain(children)) return children;
  return children ? (
    <Text color={colors.gray[500]} variant="bodySmall" weight={weight}>
      {children}
    </Text>
  ) : null;
}

export const ListItemText = ({ title, subtitle, subtitle2 }: ListItemTextProps) => (
  <View style={styles.column}>
    {!!title && <Text>{title}</Text>}
    <Subtitle weight="semibold">{subtitle}</Subtitle>
    <Subtitle weight="medium">{subtitle2}</Subtitle>
  </View>
);

const styles = StyleSheet.create({ column: { flexShrink: 1, justifyContent: 'center' } });
