import { useState } from 'react';
import { RefreshControl } from 'react-native';

import type { RefreshControlProps } from './types';

/** Spins until the data has loaded: if it stopped immediately, the list would jump back during the touch. */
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
