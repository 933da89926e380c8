import { View } from 'react-native';

import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { FramedIcon } from './facts/FramedIcon';

type SectionHeadingProps = { icon: string; title: string; description: string; isLarge?: boolean };

export function SectionHeading({ icon, title, description, isLarge }: SectionHeadingProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <FlexRow style={styles.row}>
      <FramedIcon isLarge={isLarge} name={icon} />
      <View style={styles.texts}>
        <Text accessibilityRole="header" variant="headlineSmall">
          {title}
        </Text>
        <Text color={theme.colors.gray[500]} variant="bodySmall">
          {description}
        </Text>
      </View>
    </FlexRow>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { gap: spacing.larger },
  texts: { flex: 1 },
}));
