import type { ActivityIndicatorProps } from 'react-native';

export type SpinnerSizes = Record<'small' | 'large', ActivityIndicatorProps['size']>;
