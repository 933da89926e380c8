import { View } from 'react-native';

import { formStyles } from '@/design-system/forms/formStyles';
import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';

import { NoBottles } from './NoBottles';

type BottlesToComeProps = { isLoading?: boolean; hasFailed?: boolean; retry?: () => void };

/** Fills a screen that has no bottles yet, and says why when none come. */
export function BottlesToCome({ isLoading, hasFailed, retry }: BottlesToComeProps) {
  return (
    <View style={formStyles.ground}>
      {isLoading ? <LoadingOnTop /> : <NoBottles hasFailed={hasFailed} onRetry={retry} />}
    </View>
  );
}
