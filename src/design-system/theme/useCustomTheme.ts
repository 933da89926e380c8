import { LightTheme } from './LightTheme';

const useGetTheme = () => LightTheme;

/** Always the same object: reading it never causes a re-render. */
export const useCustomTheme = () => useGetTheme();
