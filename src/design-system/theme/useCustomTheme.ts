import { LightTheme } from './LightTheme';

const useGetTheme = () => LightTheme;

/** Always the same object: components may read it without ever being drawn again because of it. */
export const useCustomTheme = () => useGetTheme();
