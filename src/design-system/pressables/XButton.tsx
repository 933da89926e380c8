import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';

import { IconButton, type IconButtonProps } from './IconButton';

type XButtonProps = Pick<IconButtonProps, 'color' | 'onPress' | 'size' | 'style'>;

export const XButton = ({ size = 20, ...rest }: XButtonProps) => (
  <IconButton {...rest} accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE} isTrailing name="X" size={size} />
);
