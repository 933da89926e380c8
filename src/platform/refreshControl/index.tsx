import { RefreshControl } from 'react-native';

import type { RefreshControlProps } from './types';

/** The spinner goes away at once: the screen shows its own progress. */
export const PlatformRefreshControl = ({ color, onRefresh, ...rest }: RefreshControlProps) => (
  <RefreshControl {...rest} colors={[color]} onRefresh={() => void onRefresh()} refreshing={false} />
);
