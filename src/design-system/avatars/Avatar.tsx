import { useState } from 'react';
import { View } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { BadgeButton } from './BadgeButton';
import { Image } from './Image';

type AvatarProps = {
  /** After a photo has failed, no other one is loaded: in recycled rows, use the URL as the avatar's `key`. */
  imageSrc?: string;
  onPhotoError?: () => void;
  name?: string | null;
  /** Diameter */
  size?: number;
  /** Icon of a small button at the edge. */
  actionIcon?: string;
  actionLabel?: string;
  onPressAction?: DebouncedPressableProps['onPress'];
  onPressAvatar?: DebouncedPressableProps['onPress'];
  /** Hides the small button; the avatar itself still reacts to presses. */
  disabled?: boolean;
  accessibilityLabel?: string;
};

const PHOTO_LABEL = 'profile image';
const EDIT_LABEL = 'edit profile image';

/** A member's photo. The initial of the name is its placeholder and fallback. */
export function Avatar({
  imageSrc,
  onPhotoError,
  name,
  size = 48,
  actionIcon,
  actionLabel = EDIT_LABEL,
  onPressAction,
  onPressAvatar,
  disabled = false,
  accessibilityLabel = 'user profile image',
}: AvatarProps) {
  const styles = getStyles(useCustomTheme());
  const [isLoaded, setIsLoaded] = useState(false);
  const [isFailed, setIsFailed] = useState(false);
  const hasPhoto = !!imageSrc && !isFailed;
  const hasAction = !!actionIcon && !disabled;
  const circle = { height: size, width: size };

  const avatar = (
    <DebouncedPressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={hasAction ? 'imagebutton' : 'image'}
      accessibilityState={{ disabled }}
      onPress={onPressAvatar}
      opacityEffect={!!onPressAvatar}
      style={[styles.avatar, circle]}
    >
      {hasPhoto && (
        <Image
          accessibilityLabel={PHOTO_LABEL}
          onError={() => {
            setIsFailed(true);
            onPhotoError?.();
          }}
          onLoad={() => setIsLoaded(true)}
          source={imageSrc}
          style={[styles.circle, circle]}
        />
      )}
      {(!hasPhoto || !isLoaded) && (
        <View style={[styles.circle, styles.initial, circle]}>
          <Text allowFontScaling={false} style={[styles.letter, { fontSize: size / 2.5, lineHeight: size }]}>
            {[...(decodeHtmlEntities(name) ?? '')][0]?.toUpperCase()}
          </Text>
        </View>
      )}
    </DebouncedPressable>
  );
  if (!hasAction) return avatar;
  return (
    // Not inside the avatar: iPhones hide what an accessible element contains from screen readers.
    <View style={styles.avatar}>
      {avatar}
      <BadgeButton accessibilityLabel={actionLabel} icon={actionIcon} onPress={onPressAction} size={size / 5} />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  avatar: { alignSelf: 'center', borderRadius: MAX_BORDER_RADIUS },
  circle: { backgroundColor: colors.gray[200], borderRadius: MAX_BORDER_RADIUS },
  initial: { alignItems: 'center', justifyContent: 'center', position: 'absolute' },
  letter: { color: colors.gray[500], textAlign: 'center' },
}));
