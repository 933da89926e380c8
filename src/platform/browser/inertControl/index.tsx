/** Wraps a control that only shows the state of its row: the row itself is pressed and read out. */
export { View as InertControl } from 'react-native';
