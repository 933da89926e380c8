import type { AppTheme } from '../theme/LightTheme';

export type ButtonMode = 'contained' | 'outlined' | 'text';
export type ButtonVariant = 'primary' | 'secondary';

type ButtonAppearance = { mode: ButtonMode; variant: ButtonVariant; pressed: boolean; disabled: boolean };
type ButtonColors = { fill: string; label: string; border?: string };

/** Hex alpha: about 31 % opacity. */
const FADED = '50';

export function getButtonColors(
  { colors }: AppTheme,
  { mode, variant, pressed, disabled }: ButtonAppearance,
): ButtonColors {
  const { gray, outline, rose, white } = colors;
  const primary = pressed ? rose[900] : colors.primary;

  if (mode === 'contained') {
    if (variant === 'primary') {
      return disabled ? { fill: colors.primary + FADED, label: white } : { fill: primary, label: colors.onPrimary };
    }
    return disabled
      ? { fill: gray[100], label: gray[400], border: outline }
      : { fill: pressed ? gray[200] : gray[50], label: gray[900], border: outline };
  }

  const label = variant === 'primary' ? primary : gray[900];
  return {
    fill: 'transparent',
    label: disabled ? outline : label,
    ...(mode === 'outlined' ? { border: outline } : {}),
  };
}
