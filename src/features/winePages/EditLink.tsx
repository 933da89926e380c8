import { Button, type ButtonProps } from '@/design-system/buttons/Button';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

export const EditLink = (props: Pick<ButtonProps, 'label' | 'onPress'>) => (
  <Button {...props} compact icon="NotePencil" mode="text" size="md" style={getStyles(useCustomTheme()).link} />
);

const getStyles = themed(({ spacing }) => ({
  // Aligns its icon with the texts above.
  link: { alignSelf: 'flex-start', marginLeft: -spacing.large, marginVertical: -spacing.base },
}));
