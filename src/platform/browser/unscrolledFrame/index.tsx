/** Holds something that moves in from beyond the screen's edge. */
export { View as UnscrolledFrame } from 'react-native';
