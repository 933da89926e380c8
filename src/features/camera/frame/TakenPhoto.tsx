import type { ImageStyle, StyleProp } from 'react-native';
import { useIntl } from 'react-intl';

import { Image } from '@/design-system/avatars/Image';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import type { Picture } from '@/platform/imageEditor/types';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ yourPhoto: { defaultMessage: 'Your photo', id: 'ojy0Awqd' } });

/** Replaces the preview until the member has confirmed or rejected the photo. */
export function TakenPhoto({ photo, style }: { photo: Pick<Picture, 'uri'>; style: StyleProp<ImageStyle> }) {
  const { formatMessage } = useIntl();
  return (
    <Image
      accessibilityLabel={formatMessage(messages.yourPhoto)}
      accessibilityRole="image"
      source={{ uri: cleanupImagePath(photo.uri) }}
      style={style}
    />
  );
}
