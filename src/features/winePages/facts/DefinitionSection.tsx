import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { WineDetailsCard } from '../WineDetailsCard';

export function DefinitionSection({ title, children }: { title: string; children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.section, useColumnInset()]}>
      <Text accessibilityRole="header" variant="headlineLarge">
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
}));
