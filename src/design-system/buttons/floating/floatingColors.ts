import type { AppTheme } from '../../theme/LightTheme';

/** A white button with its sign in the main colour, or the other way round. */
export type FloatingButtonVariant = 'primary' | 'secondary';

export const getFloatingColors = ({ colors }: AppTheme, variant: FloatingButtonVariant) =>
  variant === 'primary' ? { fill: colors.white, sign: colors.primary } : { fill: colors.primary, sign: colors.white };
