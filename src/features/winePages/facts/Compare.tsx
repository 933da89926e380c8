import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { VintageTab } from './VintageTab';

/** The vintages of a wine on a screen of their own. */
export function Compare() {
  const { colors } = useCustomTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom }} style={{ backgroundColor: colors.background }}>
      <VintageTab />
    </ScrollView>
  );
}
