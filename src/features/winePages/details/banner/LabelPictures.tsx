import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { WineImage } from '@/widgets/wine/identity/WineImage';

import { ConsumedBadge } from './ConsumedBadge';
import { WineImagesScroller } from './WineImagesScroller';

const messages = defineMessages({ addPhoto: { defaultMessage: 'Add a label photo', id: '8Kjn8QC6' } });

const SIZES = {
  small: { width: 96, height: 128, borderRadius: 4 },
  large: { width: 124, height: 164, borderRadius: 12 },
};

type LabelPicturesProps = {
  images: LabelImage[];
  isConsumed: boolean;
  size?: keyof typeof SIZES;
  /** Without an image the gallery opens at its first. */
  onPress: (image?: { initialLabelId: number }) => void;
};

export function LabelPictures({ images, isConsumed, size = 'large', onPress }: LabelPicturesProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { borderRadius, ...page } = SIZES[size];
  const rounded = { borderRadius, overflow: 'hidden' } as const;
  return (
    <View style={[styles.box, { maxHeight: page.height, maxWidth: page.width }]}>
      {images.length > 0 ? (
        <WineImagesScroller images={images} imageStyle={rounded} onPressImage={onPress} style={page} />
      ) : (
        <DebouncedPressable accessibilityLabel={formatMessage(messages.addPhoto)} onPress={() => onPress()}>
          <WineImage imageStyle={rounded} style={[page, rounded]} />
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

const getStyles = themed(({ colors, spacing }) => ({
  box: { alignSelf: 'flex-start' },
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
