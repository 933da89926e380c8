import type { ImageProps } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { IMAGE_BORDER_RADIUS } from '@/constants/layout';
import { Image } from '@/design-system/avatars/Image';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import { isScored } from '../score/getScoreText';
import { ScoreBadge } from '../score/ScoreBadge';

/** For wines without a label photo, and until the photo has loaded. */
const PLACEHOLDER = require('@/assets/images/PlaceholderWineImage.png') as number;

type WineImageProps = Pick<ImageProps, 'accessibilityLabel' | 'accessibilityRole' | 'contentFit'> & {
  uri?: string;
  backupImage?: ImageProps['placeholder'];
  /** Of the box, which determines the picture's size. */
  style?: StyleProp<ViewStyle>;
  imageStyle?: ImageProps['style'];
  hasBorderRadius?: boolean;
  children?: ReactNode;
  /** Changes when a recycled row shows another wine. */
  recyclingKey?: string;
  /** Community score. */
  score?: number | string;
};

export function WineImage({
  uri,
  backupImage = PLACEHOLDER,
  style,
  imageStyle,
  hasBorderRadius = true,
  children,
  recyclingKey = uri,
  score,
  contentFit,
  accessibilityRole = 'image',
  accessibilityLabel,
}: WineImageProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.box, hasBorderRadius && styles.rounded, style]}>
      <Image
        accessibilityLabel={accessibilityLabel}
        accessibilityRole={accessibilityRole}
        contentFit={contentFit}
        placeholder={backupImage}
        placeholderContentFit="cover"
        recyclingKey={recyclingKey}
        source={uri ? { uri } : null}
        style={[styles.image, hasBorderRadius && styles.rounded, imageStyle]}
      />
      {children}
      {isScored(score) && <ScoreBadge score={score} variant="community" viewStyle={styles.score} />}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  box: { backgroundColor: colors.background },
  image: StyleSheet.absoluteFill,
  rounded: { borderRadius: IMAGE_BORDER_RADIUS },
  score: { position: 'absolute', right: spacing.base, top: spacing.base },
}));
