/** A stack that renders its cards in JavaScript, so that card styles and transition presets apply. */
export { Stack as JsStack } from 'expo-router/js-stack';
