/** Browsers find out by themselves where a gesture belongs. */
export { View as GestureRoot } from 'react-native';
