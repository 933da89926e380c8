export { Pressable as PlatformPressable } from 'react-native';
