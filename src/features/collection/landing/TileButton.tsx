import { useState, type ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Card } from '@/design-system/cards/Card';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const ICON_BOX = 48;

type TileButtonProps = {
  title: string;
  description: string;
  icon: ReactNode;
  onPress: () => unknown;
  accessibilityHint?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function TileButton({ title, description, icon, onPress, accessibilityHint, style, testID }: TileButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const [isBusy, setIsBusy] = useState(false);

  const work = async () => {
    try {
      await onPress();
    } finally {
      setIsBusy(false);
    }
  };

  const press = useSinglePress(() => {
    setIsBusy(true);
    // Lets the spinner appear before a screen with thousands of bottles renders.
    setTimeout(() => void work());
  });

  return (
    <Card accessibilityHint={accessibilityHint} accessible onPress={press} style={[styles.tile, style]} testID={testID}>
      <View style={styles.icon}>{isBusy ? <ActivityIndicator /> : icon}</View>
      <View style={styles.texts}>
        <Text color={theme.colors.gray[900]} variant="titleSmall" weight="semibold">
          {title}
        </Text>
        <Text color={theme.colors.gray[500]} variant="bodySmall">
          {description}
        </Text>
      </View>
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  tile: { alignItems: 'center', flexDirection: 'row', gap: spacing.large },
  icon: { alignItems: 'center', height: ICON_BOX, justifyContent: 'center', width: ICON_BOX },
  texts: { flex: 1, gap: spacing.smaller },
}));
