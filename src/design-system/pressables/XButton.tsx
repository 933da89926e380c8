import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';

import { IconButton, type IconButtonProps } from './IconButton';

type XButtonProps = Pick<IconButtonProps, 'color' | 'onPress'>;

export const XButton = (props: XButtonProps) => (
  <IconButton {...props} accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE} isTrailing name="X" size={20} />
);
