import type { ReactNode } from 'react';
import { View } from 'react-native';

import { containerStyles } from '@/design-system/text/containerStyles';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { WineDetailsCard } from '@/widgets/wine/cards/WineDetailsCard';

/** A titled card of rows. */
export function DefinitionSection({ title, children }: { title: string; children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[containerStyles.horizontalPadding, containerStyles.maxWidthContainer, styles.section]}>
      <Text accessibilityRole="header" style={styles.title} variant="headlineLarge">
        {title}
      </Text>
      <WineDetailsCard>
        <WineDetailsCard.Content>{children}</WineDetailsCard.Content>
      </WineDetailsCard>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  section: { gap: spacing.base, paddingTop: spacing.larger },
  title: { maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH },
}));
