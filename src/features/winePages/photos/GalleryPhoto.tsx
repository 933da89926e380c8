import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { Image } from '@/design-system/avatars/Image';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'This photo could not be loaded.', id: 'rY/pfNAl' },
});

type GalleryPhotoProps = {
  image: LabelImage;
  label: string;
  width: number;
  height: number;
};

/** One photo, uncropped. Shows its thumbnail while it loads. */
export function GalleryPhoto({ image: { ImageUrl, ThumbnailUrl }, label, width, height }: GalleryPhotoProps) {
  const { formatMessage } = useIntl();
  const [hasFailed, setHasFailed] = useState(false);

  if (hasFailed || !ImageUrl) {
    return (
      <View style={[styles.failed, { height, width }]}>
        <FailedLoad
          icon="ImagesSquare"
          isOnBlack
          message={ImageUrl ? undefined : ''}
          onRetry={ImageUrl ? () => setHasFailed(false) : undefined}
          title={formatMessage(messages.failed)}
        />
      </View>
    );
  }
  return (
    <View style={{ height, width }}>
      <Image
        accessibilityLabel={label}
        accessibilityRole="image"
        contentFit="contain"
        onError={() => setHasFailed(true)}
        placeholder={ThumbnailUrl ? { uri: ThumbnailUrl } : undefined}
        placeholderContentFit="contain"
        source={{ uri: ImageUrl }}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}

const styles = StyleSheet.create({ failed: { justifyContent: 'center' } });
