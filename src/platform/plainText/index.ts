export { Text as PlainText } from 'react-native';
