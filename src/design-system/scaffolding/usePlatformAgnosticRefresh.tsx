import { PlatformRefreshControl } from '@/platform/elements/refreshControl';

import { useCustomTheme } from '../theme/useCustomTheme';

type Refresh = {
  onRefresh: () => unknown;
  /** For lists that have no other loading indicator. */
  isLoading?: boolean;
};

export function usePlatformAgnosticRefresh({ onRefresh, isLoading }: Refresh) {
  const { colors } = useCustomTheme();
  return {
    refreshControl: <PlatformRefreshControl color={colors.primary} isLoading={isLoading} onRefresh={onRefresh} />,
  };
}
