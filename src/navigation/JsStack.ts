/** A stack that draws its own cards, so that card styles and transition presets apply. */
export { Stack as JsStack } from 'expo-router/js-stack';
