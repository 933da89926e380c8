import { View, type StyleProp, type ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { PlatformPressable } from '@/platform/elements/pressable';

type ResultRowProps = {
  result: string;
  isFirstResult: boolean;
  isRecentSearch?: boolean;
  onPress: () => void;
  resultRowStyle?: StyleProp<ViewStyle>;
};

export function ResultRow({ result, isFirstResult, isRecentSearch = false, onPress, resultRowStyle }: ResultRowProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <PlatformPressable
      accessibilityHint="press to search for this item"
      accessibilityRole="button"
      onPress={onPress}
      style={({ pressed }) => [styles.row, !isFirstResult && styles.rule, pressed && styles.pressed, resultRowStyle]}
    >
      <View accessibilityElementsHidden aria-hidden importantForAccessibility="no-hide-descendants">
        <QuorvelIcon
          color={theme.colors.gray[700]}
          name={isRecentSearch ? 'ClockCounterClockwise' : 'Wine'}
          size={24}
        />
      </View>
      <Text style={styles.text} variant="bodyMedium">
        {result}
      </Text>
    </PlatformPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { alignItems: 'center', flexDirection: 'row', gap: spacing.baseAndAHalf, paddingVertical: spacing.large },
  rule: { borderTopColor: colors.gray[200], borderTopWidth: spacing.hairline },
  pressed: { backgroundColor: colors.gray[100] },
  text: { flex: 1 },
}));
