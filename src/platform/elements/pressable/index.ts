export { NativePressable as PlatformPressable } from './NativePressable';
