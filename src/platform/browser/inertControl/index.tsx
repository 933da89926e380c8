import { View, type ViewProps } from 'react-native';

/** Wraps a control that only shows the state of its row: the row itself is pressed and read out. */
export const InertControl = (props: ViewProps) => <View {...props} aria-hidden />;
