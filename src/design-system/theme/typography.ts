import { toMerged } from 'es-toolkit/object/toMerged';
import { configureFonts } from 'react-native-paper';

import { getIsTabletDevice } from '@/platform/deviceType';
import { LINE_HEIGHT_REDUCTION } from '@/platform/lineHeight';

/** Each weight is a separate font file, so the family name alone selects the face. */
export const baseFont = {
  regular: { fontFamily: 'Inter_400Regular', fontWeight: '400' },
  medium: { fontFamily: 'Inter_500Medium', fontWeight: '500' },
  semibold: { fontFamily: 'Inter_600SemiBold', fontWeight: '600' },
  bold: { fontFamily: 'Inter_700Bold', fontWeight: '700' },
  headlineBold: { fontFamily: 'Lora_600SemiBold', fontWeight: '600' },
  italic: { fontFamily: 'Lora_400Regular_Italic', fontWeight: '400' },
} as const;

export type FontFace = keyof typeof baseFont;

type FontSize = { fontSize: number; lineHeight: number; letterSpacing?: number };
type FontVariant = FontSize & { fontFamily: string; fontWeight: '400' | '500' | '600' | '700' };

const size = (fontSize: number, lineHeight: number, letterSpacing?: number): FontSize => ({
  fontSize,
  lineHeight: lineHeight - LINE_HEIGHT_REDUCTION,
  ...(letterSpacing === undefined ? {} : { letterSpacing }),
});

const phoneConfig = {
  default: { ...baseFont.regular, ...size(14, 20, 0) },
  bodyXS: { ...baseFont.regular, ...size(10, 14, 0.01) },
  bodySmall: { ...baseFont.regular, ...size(12, 16, 0) },
  bodyMedium: { ...baseFont.regular, ...size(14, 20, 0) },
  bodyLarge: { ...baseFont.regular, ...size(16, 24, -0.01) },
  titleXS: { ...baseFont.bold, ...size(10, 14, 0.01) },
  titleSmall: { ...baseFont.bold, ...size(14, 20, 0) },
  titleMedium: { ...baseFont.bold, ...size(16, 20, -0.01) },
  titleLarge: { ...baseFont.bold, ...size(22, 28, -0.02) },
  headlineXS: { ...baseFont.headlineBold, ...size(14, 20, -0.01) },
  headlineSmall: { ...baseFont.headlineBold, ...size(16, 24, 0) },
  headlineMedium: { ...baseFont.headlineBold, ...size(18, 24, -0.01) },
  headlineLarge: { ...baseFont.headlineBold, ...size(22, 28, -0.01) },
  headlineXL: { ...baseFont.headlineBold, ...size(32, 40, -0.01) },
  displaySmall: { ...baseFont.headlineBold, ...size(14, 24, 0) },
  displayMedium: { ...baseFont.headlineBold, ...size(44, 52, -0.01) },
  displayLarge: { ...baseFont.headlineBold, ...size(56, 64, 0) },
  buttonSmall: { ...baseFont.semibold, ...size(12, 16, 0) },
  button: { ...baseFont.semibold, ...size(14, 20, -0.01) },
  inputLabel: { ...baseFont.regular, ...size(12, 16) },
  labelSmall: { ...baseFont.semibold, ...size(11, 14, 0) },
  italic: { ...baseFont.italic, ...size(14, 20, 0) },
} satisfies Record<string, FontVariant>;

export type TextVariant = keyof typeof phoneConfig;

const tabletConfig: Partial<Record<TextVariant, FontSize>> = {
  bodyXS: size(12, 16, 0.01),
  bodySmall: size(14, 20, 0),
  bodyMedium: size(16, 24, 0),
  bodyLarge: size(18, 28, -0.01),
  titleXS: size(14, 20, 0.01),
  titleSmall: size(16, 24, 0),
  titleMedium: size(22, 28, -0.01),
  titleLarge: size(28, 36, -0.02),
  headlineXS: size(16, 24, 0),
  headlineSmall: size(18, 26, 0),
  headlineMedium: size(22, 28, -0.01),
  headlineLarge: size(28, 36, -0.01),
  headlineXL: size(32, 40, -0.01),
  displayMedium: size(44, 52, -0.01),
  displayLarge: size(56, 64, 0),
  buttonSmall: size(14, 20, 0),
  button: size(16, 20, -0.01),
  inputLabel: size(16, 20, -0.01),
  labelSmall: size(12, 16, 0),
};

/** Selected once, by device type: font sizes don't change when a tablet is rotated. */
export const fontConfig: Readonly<Record<TextVariant, FontVariant>> = getIsTabletDevice()
  ? toMerged(phoneConfig, tabletConfig)
  : phoneConfig;

/** These keep their serif face, whatever the `weight`. */
export const HEADLINE_FONT_VARIANTS: readonly TextVariant[] = [
  'headlineXS',
  'headlineSmall',
  'headlineMedium',
  'headlineLarge',
  'headlineXL',
];

export const fonts = configureFonts({ config: fontConfig });
