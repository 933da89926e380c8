import { Keyboard } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { IconButton, type IconButtonProps } from '@/design-system/pressables/IconButton';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

type CameraButtonProps = Omit<IconButtonProps, 'name' | 'onPress' | 'size'> & {
  /** Searches the member's collection instead of all wines. */
  isCellarScope?: boolean;
  onPress?: () => void;
};

export function CameraButton({
  isCellarScope = false,
  accessibilityLabel = 'camera search',
  onPress,
  ...rest
}: CameraButtonProps) {
  const openRoute = useOpenRoute();
  const { track } = useMixpanel();
  const path = useAppPathName();

  const openCamera = () => {
    track(EVENTS.PRESS_CAMERA_SEARCH, {
      category: path.toLowerCase().includes('search') ? CATEGORIES.SEARCH : CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      entity: ENTITY.IMAGE_SEARCH,
      screen_name: path,
    });
    Keyboard.dismiss();
    onPress?.();
    openRoute(ROUTES.SEARCH_CAMERA, { isCellarScope: String(isCellarScope) });
  };

  return <IconButton {...rest} accessibilityLabel={accessibilityLabel} name="Camera" onPress={openCamera} size={28} />;
}
