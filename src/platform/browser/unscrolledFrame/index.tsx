/** Wraps something that slides in from off-screen. */
export { View as UnscrolledFrame } from 'react-native';
