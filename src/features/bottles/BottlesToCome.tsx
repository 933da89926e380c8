import { View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { formStyles } from '@/design-system/forms/formStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { NoBottles } from './NoBottles';

type BottlesToComeProps = { isLoading?: boolean; hasFailed?: boolean; retry?: () => void };

/** Fills a screen that has no bottles yet, and says why when none come. */
export function BottlesToCome({ isLoading, hasFailed, retry }: BottlesToComeProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={formStyles.ground}>
      {isLoading ? <ActivityIndicator style={styles.spinner} /> : <NoBottles hasFailed={hasFailed} onRetry={retry} />}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  spinner: { paddingTop: spacing.extraLarge },
}));
