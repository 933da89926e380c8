/** A browser makes room for its keyboard by itself; the sheet kit's own input breaks there when it is left. */
export { TextInput as TextField } from 'react-native';
