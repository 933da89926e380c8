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
 * Later layers win. No layer brings a font weight: each face is a font file of its own, and a weight on top of it
 * makes the system look for another file or thicken the letters.
 *
 * The same look is the same object: a long list has hundreds of texts but few looks, and systems take a known one faster.
 */
export function getTextStyle(look: TextLook): TextStyle {
  const { variant, weight, color, style } = look;
  // Lists of styles are made anew at each drawing.
  if (Array.isArray(style)) return buildTextStyle(look);
  const owner = typeof style === 'object' && style ? style : WITHOUT_STYLE;
  const looks: Looks = knownLooks.get(owner) ?? new Map<string, TextStyle>();
  knownLooks.set(owner, looks);
  const key = [variant, weight, color].join();
  const known = looks.get(key) ?? StyleSheet.create({ look: buildTextStyle(look) }).look;
  looks.set(key, known);
  return known;
}
