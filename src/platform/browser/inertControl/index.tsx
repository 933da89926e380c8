/** Holds a control that only shows the state of the row around it: the row is what is pressed and read out. */
export { View as InertControl } from 'react-native';
