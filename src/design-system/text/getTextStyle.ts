import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { LightTheme } from '../theme/LightTheme';
import { baseFont, fontConfig, HEADLINE_FONT_VARIANTS, type FontFace, type TextVariant } from '../theme/typography';

export type TextAppearance = { variant: TextVariant; weight?: FontFace; color?: string; style?: StyleProp<TextStyle> };

function buildTextStyle({ variant, weight, color, style }: TextAppearance): TextStyle {
  const face = weight && !HEADLINE_FONT_VARIANTS.includes(variant) ? baseFont[weight] : undefined;
  const { fontWeight, ...appearance } = {
    color: color ?? LightTheme.colors.onSurface,
    ...fontConfig[variant],
    ...StyleSheet.flatten(style),
    ...face,
  };
  return appearance;
}

type StyleCache = Map<string, TextStyle>;

const WITHOUT_STYLE = {};
const cachedStyles = new WeakMap<object, StyleCache>();

/**
 * Merges colour, variant, style and weight: later ones win. Drops `fontWeight`: each face is a separate font file, and
 * with a weight on top the system would look for another file or embolden the letters.
 *
 * Memoized by style: a long list has hundreds of texts but few looks, and platforms apply a reused object faster.
 */
export function getTextStyle(appearance: TextAppearance): TextStyle {
  const { variant, weight, color, style } = appearance;
  // Arrays of styles are new at each render, so they can't be memoized.
  if (Array.isArray(style)) return buildTextStyle(appearance);
  const owner = typeof style === 'object' && style ? style : WITHOUT_STYLE;
  const styles: StyleCache = cachedStyles.get(owner) ?? new Map<string, TextStyle>();
  cachedStyles.set(owner, styles);
  const key = [variant, weight, color].join();
  const cached = styles.get(key) ?? StyleSheet.create({ appearance: buildTextStyle(appearance) }).appearance;
  styles.set(key, cached);
  return cached;
}
