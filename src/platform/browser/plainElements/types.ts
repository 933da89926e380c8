import type { ViewProps } from 'react-native';

export type PlainBoxProps = Pick<ViewProps, 'accessibilityLabel' | 'accessible' | 'children' | 'style' | 'testID'> & {
  accessibilityRole?: 'image';
};
