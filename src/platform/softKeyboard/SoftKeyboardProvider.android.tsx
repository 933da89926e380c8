export { KeyboardProvider as SoftKeyboardProvider } from 'react-native-keyboard-controller';
