import { DefaultTheme as NavigationTheme } from 'expo-router/react-navigation';
import { MD3LightTheme } from 'react-native-paper';

import { DEFAULT_BORDER_RADIUS } from '@/constants/layout';

import { globalColorsTokens, lightTheme } from './colors';
import { Spacing } from './spacing';
import { fonts } from './typography';

/** The only theme, shared by the app's own components, React Native Paper and React Navigation. */
export const LightTheme = {
  ...MD3LightTheme,
  dark: false,
  mode: 'exact' as const,
  roundness: DEFAULT_BORDER_RADIUS,
  spacing: Spacing,
  colors: { ...MD3LightTheme.colors, ...NavigationTheme.colors, ...globalColorsTokens, ...lightTheme },
  fonts: { ...NavigationTheme.fonts, ...fonts },
  animation: { ...MD3LightTheme.animation, scale: 1 },
};

export type AppTheme = typeof LightTheme;
