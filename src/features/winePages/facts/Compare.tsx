import { ScrollView } from 'react-native';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { VintageTab } from './VintageTab';

/** The vintages of a wine on a screen of their own. */
export function Compare() {
  const { colors } = useCustomTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.background }}>
      <VintageTab />
    </ScrollView>
  );
}
