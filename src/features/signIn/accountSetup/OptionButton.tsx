/*
 * Draws one answer of a question as a pressable card. It keeps no selection itself: the parent
 * passes `selected` and changes it in response to onPress. The same flag drives the colours, the
 * icon and the state told to screen readers, and it also goes to renderLabel when a caller draws
 * the content itself.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

export type OptionLabelProps = { selected: boolean; label: string; description?: string };

type OptionButtonProps = OptionLabelProps & {
  onPress: () => void;
  /** Replaces icon, label and description. */
  renderLabel?: (option: OptionLabelProps) => ReactNode;
  /** Whether several options can be selected: then each is a checkbox. */
  isMultiSelect?: boolean;
  testID?: string;
};

export function OptionButton({
  selected,
  label,
  description,
  onPress,
  renderLabel,
  isMultiSelect = false,
  testID,
}: OptionButtonProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const ink = selected ? colors.primary : colors.gray[700];
  // A renderLabel that returns null or undefined gets the default content, since `??` treats that
  // like having no renderer. The icon is not an accessibility element of its own because the role
  // and checked state of the card already say the same.
  return (
    <DebouncedPressable
      accessibilityRole={isMultiSelect ? 'checkbox' : 'radio'}
      accessibilityState={{ checked: selected }}
      onPress={onPress}
      style={[styles.card, selected && styles.selected]}
      testID={testID}
    >
      {renderLabel?.({ selected, label, description }) ?? (
        <>
          <QuorvelIcon
            accessible={false}
            color={selected ? colors.primary : colors.gray[300]}
            name={selected ? 'CheckCircleFill' : 'Circle'}
            size={24}
          />
          <View style={styles.texts}>
            <Text color={ink} weight="bold">
              {label}
            </Text>
            <Text color={ink} variant="bodySmall">
              {description}
            </Text>
          </View>
        </>
      )}
    </DebouncedPressable>
  );
}

/**
 * The border keeps its width when selected and only changes colour, so choosing an option does not
 * shift the layout. flexShrink lets long texts wrap beside the icon instead of running out of the
 * card.
 */
const getStyles = themed(({ colors, roundness, spacing }) => ({
  card: {
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderColor: colors.outline,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    padding: spacing.large,
  },
  selected: { backgroundColor: colors.rose[50], borderColor: colors.primary },
  texts: { flexShrink: 1, gap: spacing.smallest },
}));
