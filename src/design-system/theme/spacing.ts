export const Spacing = {
  hairline: 1,
  smallest: 2,
  tiny: 3,
  smaller: 4,
  small: 6,
  base: 8,
  padding: 8,
  baseAndAHalf: 12,
  large: 16,
  larger: 24,
  largest: 28,
  extraLarge: 50,
} as const;
