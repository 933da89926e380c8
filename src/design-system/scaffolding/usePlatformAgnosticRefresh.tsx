import { PlatformRefreshControl } from '@/platform/refreshControl';

import { useCustomTheme } from '../theme/useCustomTheme';

/** The pull-to-refresh control of a scroll view or list. */
export function usePlatformAgnosticRefresh({ onRefresh }: { onRefresh: () => unknown }) {
  const { colors } = useCustomTheme();
  return { refreshControl: <PlatformRefreshControl color={colors.primary} onRefresh={onRefresh} /> };
}
