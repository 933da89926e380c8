import { ScrollView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { VintageTab } from './VintageTab';

/** The vintages of a wine as a separate screen. */
export function Compare() {
  const { colors } = useCustomTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom }} style={{ backgroundColor: colors.background }}>
      <VintageTab />
    </ScrollView>
  );
}
