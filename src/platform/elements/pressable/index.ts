export { RoomyPressable as PlatformPressable } from './RoomyPressable';
