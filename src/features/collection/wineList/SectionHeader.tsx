import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { browserProps } from '@/platform/browser/browserProps';

/** Screen readers in browsers follow the order of the DOM, in which the sticky copy comes after the last wine. */
const REPEATED = browserProps({ 'aria-hidden': true });

type SectionHeaderProps = {
  title: string;
  /** Whether this is the copy that the list renders as its sticky header. */
  isRepeated: boolean;
};

export function SectionHeader({ title, isRepeated }: SectionHeaderProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View {...(isRepeated && REPEATED)} style={[styles.band, useColumnInset()]}>
      <Text accessibilityRole="header" variant="bodySmall" weight="bold">
        {title}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  band: {
    backgroundColor: colors.gray[100],
    borderBottomColor: colors.border,
    borderBottomWidth: spacing.hairline,
    paddingVertical: spacing.small,
  },
}));
