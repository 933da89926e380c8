export { WebPressable as PlatformPressable } from './WebPressable';
