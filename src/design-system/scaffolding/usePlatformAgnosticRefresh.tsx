import { PlatformRefreshControl } from '@/platform/elements/refreshControl';

import { useCustomTheme } from '../theme/useCustomTheme';

type Refresh = {
  onRefresh: () => unknown;
  /** For lists that don't show otherwise that their data are on their way. */
  isLoading?: boolean;
};

/** The pull-to-refresh control of a scroll view or list. */
export function usePlatformAgnosticRefresh({ onRefresh, isLoading }: Refresh) {
  const { colors } = useCustomTheme();
  return {
    refreshControl: <PlatformRefreshControl color={colors.primary} isLoading={isLoading} onRefresh={onRefresh} />,
  };
}
