import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { TabHeader } from './list/TabHeader';
import { TastingNotes } from './list/TastingNotes';
import { useWineIdOfRoute } from './useWineIdOfRoute';

/** The reviews of a wine, as a part of a screen that scrolls as a whole. */
export function ReviewsTab() {
  const styles = getStyles(useCustomTheme());
  const wineId = useWineIdOfRoute();
  return (
    <View style={styles.tab}>
      <TabHeader />
      <TastingNotes iWine={wineId} />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({ tab: { backgroundColor: colors.background } }));
