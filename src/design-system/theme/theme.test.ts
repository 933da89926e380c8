import { globalColorsTokens, wineColors } from './colors';
import { LightTheme } from './LightTheme';
import type { fontConfig as phoneFonts } from './typography';

function loadFonts(isTablet: boolean): typeof phoneFonts {
  let fonts!: typeof phoneFonts;
  jest.isolateModules(() => {
    jest.doMock('@/platform/deviceType', () => ({ getIsTabletDevice: () => isTablet }));
    fonts = jest.requireActual('./typography').fontConfig;
  });
  return fonts;
}

const measure = ({ fontSize, lineHeight, letterSpacing }: (typeof phoneFonts)['default']) => [
  fontSize,
  lineHeight,
  letterSpacing,
];

it('prefers colour roles to tokens of the same name', () => {
  expect(LightTheme.colors).toMatchObject({ error: '#EF4444', primary: '#773344', border: '#ECECEE' });
  expect(globalColorsTokens.error).toBe('#DC2626');
  expect(LightTheme.colors).not.toHaveProperty('purple');
  expect(LightTheme).toMatchObject({ dark: false, roundness: 8 });
});

it('knows wine colours by their exact names only', () => {
  expect(wineColors['Rosé']).toBe('#C9788D');
  expect(wineColors.Rose).toBeUndefined();
});

it.each([
  ['default', [14, 20, 0], [14, 20, 0]],
  ['bodyMedium', [14, 20, 0], [16, 24, 0]],
  ['headlineXS', [14, 20, -0.01], [16, 24, 0]],
  ['inputLabel', [12, 16, undefined], [16, 20, -0.01]],
  ['button', [14, 20, -0.01], [16, 20, -0.01]],
  ['displaySmall', [14, 24, 0], [14, 24, 0]],
] as const)('sizes %s for phones and tablets', (variant, phone, tablet) => {
  expect(measure(loadFonts(false)[variant])).toEqual(phone);
  expect(measure(loadFonts(true)[variant])).toEqual(tablet);
  expect(loadFonts(true)[variant].fontFamily).toBe(loadFonts(false)[variant].fontFamily);
});

it('passes the same font faces to React Native Paper', () => {
  expect(LightTheme.fonts.bodyMedium).toMatchObject({ fontFamily: 'Inter_400Regular', fontSize: 14 });
  expect(LightTheme.fonts.labelLarge.fontSize).toBeGreaterThan(0);
});
