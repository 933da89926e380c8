import { HeroButtons } from '../dialogs/HeroButtons';
import { useCustomTheme } from '../theme/useCustomTheme';

type EmptyScreenButtonProps = { label: string; onPress: () => void };

export function EmptyScreenButton({ label, onPress }: EmptyScreenButtonProps) {
  const { colors } = useCustomTheme();
  return <HeroButtons buttons={[{ buttonColor: colors.white, label, onPress, size: 'md', variant: 'secondary' }]} />;
}
