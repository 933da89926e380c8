import type { RefreshControlProps as NativeProps } from 'react-native';

export type RefreshControlProps = Omit<NativeProps, 'refreshing' | 'onRefresh'> & {
  color: string;
  onRefresh: () => unknown;
  /** Also shows the spinner for background loads. Ignored on iOS, where it would move the content. */
  isLoading?: boolean;
};
