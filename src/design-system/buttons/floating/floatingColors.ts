import type { AppTheme } from '../../theme/LightTheme';

/** `primary` is white with an icon in the primary colour, `secondary` the reverse. */
export type FloatingButtonVariant = 'primary' | 'secondary';

export const getFloatingColors = ({ colors }: AppTheme, variant: FloatingButtonVariant) =>
  variant === 'primary' ? { fill: colors.white, color: colors.primary } : { fill: colors.primary, color: colors.white };
