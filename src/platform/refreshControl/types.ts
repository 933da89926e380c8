import type { RefreshControlProps as NativeProps } from 'react-native';

export type RefreshControlProps = Omit<NativeProps, 'refreshing' | 'onRefresh'> & {
  color: string;
  onRefresh: () => unknown;
};
