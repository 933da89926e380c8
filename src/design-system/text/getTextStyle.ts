import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';

import { baseFont, fontConfig, HEADLINE_FONT_VARIANTS, type FontFace, type TextVariant } from '../theme/typography';

export type TextLook = { variant: TextVariant; weight?: FontFace; color?: string; style?: StyleProp<TextStyle> };

/**
 * Later layers win. No layer brings a font weight: each face is a font file of its own, and a weight on top of it
 * makes the system look for another file or thicken the letters.
 */
export function getTextStyle({ variant, weight, color, style }: TextLook): TextStyle {
  const face = weight && !HEADLINE_FONT_VARIANTS.includes(variant) ? baseFont[weight] : undefined;
  const { fontWeight, ...look } = {
    ...(color === undefined ? undefined : { color }),
    ...fontConfig[variant],
    ...StyleSheet.flatten(style),
    ...face,
  };
  return look;
}
