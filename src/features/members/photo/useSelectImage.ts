import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { defineMessages } from '@/utils/defineMessages';
import { usePickPhotos } from '@/widgets/photos/usePickPhotos';

const messages = defineMessages({ failed: { defaultMessage: 'Sorry, something went wrong', id: 'E2YPKR25' } });

/** Picks an existing photo, which then opens in the camera's preview like one just taken. */
export function useSelectImage() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { pickPhotos } = usePickPhotos();

  return async () => {
    track(EVENTS.PRESS_SECONDARY_ACTION, {
      action: ACTIONS.PRESS,
      entity: ENTITY.SECONDARY_ACTION,
      category: CATEGORIES.MY_PROFILE,
      label: 'Select Image from Gallery',
    });
    const [image] = await pickPhotos({ failure: formatMessage(messages.failed) });
    if (image) openRoute(ROUTES.PROFILE_IMAGE_CAMERA, { image: JSON.stringify(image), previewMode: 'true' });
  };
}
