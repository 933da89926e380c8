import { useCustomTheme } from '../theme/useCustomTheme';
import { IconButton, type IconButtonProps } from './IconButton';

export function ThreeDotsButton(props: Partial<IconButtonProps>) {
  const { colors } = useCustomTheme();
  return (
    <IconButton color={colors.gray[900]} name="DotsThreeVertical" size={24} testID="action-menu-button" {...props} />
  );
}
