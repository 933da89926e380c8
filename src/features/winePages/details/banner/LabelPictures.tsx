import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { ConsumedBadge } from '@/widgets/wine/identity/ConsumedBadge';
import { WineImage } from '@/widgets/wine/identity/WineImage';
import { WineImagesScroller } from '@/widgets/wine/identity/WineImagesScroller';

const messages = defineMessages({ addPhoto: { defaultMessage: 'Add a label photo', id: '8Kjn8QC6' } });

type LabelPicturesProps = {
  images: LabelImage[];
  isConsumed: boolean;
  /** Without an image the gallery opens at its first. */
  onPress: (image?: { initialLabelId: number }) => void;
};

/** The wine's labels to leaf through, or the place for the first one. */
export function LabelPictures({ images, isConsumed, onPress }: LabelPicturesProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  return (
    <View style={styles.box}>
      {images.length > 0 ? (
        <WineImagesScroller images={images} imageStyle={styles.rounded} onPressImage={onPress} style={styles.page} />
      ) : (
        <DebouncedPressable accessibilityLabel={formatMessage(messages.addPhoto)} onPress={() => onPress()}>
          <WineImage imageStyle={styles.rounded} style={[styles.page, styles.rounded]} />
          <View style={styles.badge}>
            <QuorvelIcon color={theme.colors.primary} name="Plus" size={16} />
          </View>
        </DebouncedPressable>
      )}
      {isConsumed && <ConsumedBadge style={styles.consumed} />}
    </View>
  );
}

const BADGE_SIZE = 24;
const BADGE_INSET = 20;
const ROUNDNESS = 12;

const getStyles = themed(({ colors, spacing }) => ({
  box: { alignSelf: 'flex-start', maxHeight: 164, maxWidth: 124 },
  page: { height: 164, width: 124 },
  rounded: { borderRadius: ROUNDNESS, overflow: 'hidden' },
  badge: {
    alignItems: 'center',
    backgroundColor: colors.red[100],
    borderRadius: MAX_BORDER_RADIUS,
    bottom: BADGE_INSET,
    height: BADGE_SIZE,
    justifyContent: 'center',
    position: 'absolute',
    right: BADGE_INSET,
    width: BADGE_SIZE,
  },
  consumed: { left: spacing.smaller, position: 'absolute', top: spacing.smaller },
}));
