import { View, type ViewProps } from 'react-native';

import { setInert } from '../../elements/coveringLayer';

const hold = (view: View | null) => setInert(view, true);

/** As its own stop for the keyboard, the control would stand within another one. */
export const InertControl = (props: ViewProps) => <View {...props} ref={hold} />;
