import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppSelector } from '@/store/store';

import { NoBottles } from './NoBottles';

/** For forms that start with what the collection says of their bottles: after a reload it has still to come. */
export function WhenCollected({ children }: { children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  const status = useAppSelector(selectBottlesStatus);
  const { refetchMyCellar } = useFetchMyCellar();
  if (status === 'succeeded') return children;
  return (
    <View style={styles.screen}>
      {status === 'loading' ? (
        <ActivityIndicator style={styles.spinner} />
      ) : (
        <NoBottles hasFailed onRetry={() => void refetchMyCellar()} />
      )}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.white, flex: 1 },
  spinner: { paddingTop: spacing.extraLarge },
}));
