import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { LightTheme } from '../theme/LightTheme';
import { baseFont, fontConfig, HEADLINE_FONT_VARIANTS, type FontFace, type TextVariant } from '../theme/typography';

export type TextLook = { variant: TextVariant; weight?: FontFace; color?: string; style?: StyleProp<TextStyle> };

function buildTextStyle({ variant, weight, color, style }: TextLook): TextStyle {
  const face = weight && !HEADLINE_FONT_VARIANTS.includes(variant) ? baseFont[weight] : undefined;
  const { fontWeight, ...look } = {
    color: color ?? LightTheme.colors.onSurface,
    ...fontConfig[variant],
    ...StyleSheet.flatten(style),
    ...face,
  };
  return look;
}

type Looks = Map<string, TextStyle>;

const WITHOUT_STYLE = {};
const knownLooks = new WeakMap<object, Looks>();

/**
 * Merges colour, variant, style and weight: later ones win. Drops `fontWeight`: each face is a separate font file, and
 * with a weight on top the system would look for another file or embolden the letters.
 *
 * Memoized by style: a long list has hundreds of texts but few looks, and platforms apply a reused object faster.
 */
export function getTextStyle(look: TextLook): TextStyle {
  const { variant, weight, color, style } = look;
  // Arrays of styles are new at each render, so they can't be memoized.
  if (Array.isArray(style)) return buildTextStyle(look);
  const owner = typeof style === 'object' && style ? style : WITHOUT_STYLE;
  const looks: Looks = knownLooks.get(owner) ?? new Map<string, TextStyle>();
  knownLooks.set(owner, looks);
  const key = [variant, weight, color].join();
  const known = looks.get(key) ?? StyleSheet.create({ look: buildTextStyle(look) }).look;
  looks.set(key, known);
  return known;
}
