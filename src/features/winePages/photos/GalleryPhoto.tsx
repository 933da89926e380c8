import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { Image } from '@/design-system/avatars/Image';
import { Button } from '@/design-system/buttons/Button';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'This photo could not be loaded.', id: 'rY/pfNAl' },
  retry: { defaultMessage: 'Try Again', id: 'jsy7pkBE' },
});

type GalleryPhotoProps = {
  image: LabelImage;
  /** Read out in place of the photo. */
  label: string;
  width: number;
  height: number;
};

/** One photo, whole. Until it has come its small form stands there. */
export function GalleryPhoto({ image: { ImageUrl, ThumbnailUrl }, label, width, height }: GalleryPhotoProps) {
  const { colors } = useCustomTheme();
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const [hasFailed, setHasFailed] = useState(false);

  if (hasFailed || !ImageUrl) {
    return (
      <View style={[styles.failed, { height, width }]}>
        <QuorvelIcon color={colors.gray[400]} name="ImagesSquare" size={32} />
        <Text color={colors.gray[300]} style={styles.text}>
          {formatMessage(messages.failed)}
        </Text>
        {!!ImageUrl && (
          <Button
            label={formatMessage(messages.retry)}
            mode="outlined"
            onPress={() => setHasFailed(false)}
            size="sm"
            textColor={colors.white}
          />
        )}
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

const getStyles = themed(({ spacing }) => ({
  failed: { alignItems: 'center', gap: spacing.large, justifyContent: 'center', padding: spacing.extraLarge },
  text: { textAlign: 'center' },
}));
