import { View } from 'react-native';

import { IconButton } from '@/design-system/pressables/IconButton';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text, type TextProps } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type CardLineProps = {
  label: string;
  value: string;
  valueVariant?: TextProps['variant'];
  valueStyle?: TextProps['style'];
  edit?: { label: string; onPress: () => void };
};

export function CardLine({ label, value, valueVariant = 'bodyMedium', valueStyle, edit }: CardLineProps) {
  const theme = useCustomTheme();
  const { gray } = theme.colors;
  const styles = getStyles(theme);
  return (
    <FlexRow style={styles.row}>
      <View style={styles.texts}>
        <Text color={gray[500]} variant="inputLabel">
          {label}
        </Text>
        <Text color={gray[900]} style={valueStyle} variant={valueVariant}>
          {value}
        </Text>
      </View>
      {edit && (
        <IconButton
          accessibilityLabel={edit.label}
          color={gray[900]}
          name="NotePencil"
          onPress={edit.onPress}
          size={16}
          style={styles.edit}
        />
      )}
    </FlexRow>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { alignItems: 'center', gap: spacing.large, justifyContent: 'space-between' },
  texts: { flexShrink: 1, gap: spacing.smaller },
  edit: { borderColor: colors.gray[200], borderWidth: spacing.hairline },
}));
