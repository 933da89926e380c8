import { View, type ViewProps } from 'react-native';

const hold = (view: View | null) => {
  if (view) (view as unknown as HTMLElement).inert = true;
};

/** As its own stop for the keyboard, the control would stand within another one. */
export const DrawnControl = (props: ViewProps) => <View {...props} ref={hold} />;
