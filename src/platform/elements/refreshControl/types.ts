import type { RefreshControlProps as NativeProps } from 'react-native';

export type RefreshControlProps = Omit<NativeProps, 'refreshing' | 'onRefresh'> & {
  color: string;
  onRefresh: () => unknown;
  /** Shows the spinner for loads that the member didn't ask for, too, where that doesn't move the content. */
  isLoading?: boolean;
};
