import { Keyboard } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { useGoBack } from '@/navigation/opening/useGoBack';

import { useCustomTheme } from '../theme/useCustomTheme';
import { IconButton, type IconButtonProps } from './IconButton';

type BackButtonProps = Pick<IconButtonProps, 'analyticsMeta' | 'size' | 'style' | 'testID'> & {
  /** Runs instead of going back. */
  onPress?: () => void;
  icon?: string;
  /** False on dark pictures. */
  dark?: boolean;
};

export function BackButton({
  dark = true,
  onPress,
  icon = 'CaretLeft',
  size = 28,
  analyticsMeta,
  ...rest
}: BackButtonProps) {
  const { colors } = useCustomTheme();
  const { track } = useMixpanel();
  const goBack = useGoBack();

  const leave = () => {
    Keyboard.dismiss();
    track(EVENTS.PRESS_BACK, {
      ...analyticsMeta,
      action: ACTIONS.PRESS,
      entity: ENTITY.BACK,
      category: analyticsMeta?.category || CATEGORIES.GENERIC_BACK,
    });
    if (onPress) onPress();
    else goBack();
  };

  return (
    <IconButton
      {...rest}
      accessibilityLabel={ACCESSIBILITY_LABELS.GO_BACK}
      color={dark ? colors.gray[800] : colors.white}
      hitSlop={12}
      isLeading
      name={icon}
      onPress={leave}
      size={size}
    />
  );
}
