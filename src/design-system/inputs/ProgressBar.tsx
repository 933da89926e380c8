export { ProgressBar } from 'react-native-paper';
