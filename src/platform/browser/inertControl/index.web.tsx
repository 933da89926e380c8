import { View, type ViewProps } from 'react-native';

import { setInert } from '../../elements/overlay';

const makeInert = (view: View | null) => setInert(view, true);

/** Without `inert` it would be a focusable control inside another one. */
export const InertControl = (props: ViewProps) => <View {...props} ref={makeInert} />;
