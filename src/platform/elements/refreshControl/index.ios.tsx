import { useState } from 'react';
import { RefreshControl } from 'react-native';

import type { RefreshControlProps } from './types';

/** A control that is told to stop at once jumps back under the member's finger here: it spins until the data are in. */
export function PlatformRefreshControl({ color, onRefresh, isLoading: _, ...rest }: RefreshControlProps) {
  const [isRefreshing, setIsRefreshing] = useState(false);
  const refresh = async () => {
    setIsRefreshing(true);
    try {
      await onRefresh();
    } finally {
      setIsRefreshing(false);
    }
  };
  return <RefreshControl {...rest} onRefresh={() => void refresh()} refreshing={isRefreshing} tintColor={color} />;
}
