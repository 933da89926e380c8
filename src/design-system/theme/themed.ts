import { StyleSheet } from 'react-native';

import type { AppTheme } from './LightTheme';

type Styles<S> = StyleSheet.NamedStyles<S>;

/**
 * Memoizes styles that depend on the theme:
 *
 *     const getStyles = themed(({ colors, spacing }) => ({ row: { padding: spacing.large } }));
 *     const styles = getStyles(useCustomTheme());
 */
export function themed<S extends Styles<S>>(build: (theme: AppTheme) => S & Styles<S>) {
  const built = new WeakMap<AppTheme, S>();

  return (theme: AppTheme): S => {
    let styles = built.get(theme);
    if (!styles) {
      styles = StyleSheet.create<S>(build(theme));
      built.set(theme, styles);
    }
    return styles;
  };
}
