import { RefreshControl } from 'react-native';

import type { RefreshControlProps } from './types';

/** Unless told of a load, the spinner goes away at once: the screen shows its own progress. */
export const PlatformRefreshControl = ({ color, onRefresh, isLoading = false, ...rest }: RefreshControlProps) => (
  <RefreshControl {...rest} colors={[color]} onRefresh={() => void onRefresh()} refreshing={isLoading} />
);
