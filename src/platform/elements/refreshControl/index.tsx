import { RefreshControl } from 'react-native';

import type { RefreshControlProps } from './types';

/** Hides the spinner immediately unless `isLoading`: the screen shows its own progress. */
export const PlatformRefreshControl = ({ color, onRefresh, isLoading = false, ...rest }: RefreshControlProps) => (
  <RefreshControl {...rest} colors={[color]} onRefresh={() => void onRefresh()} refreshing={isLoading} />
);
