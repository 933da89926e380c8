import type { StyleProp, ViewStyle } from 'react-native';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { useCustomTheme } from '../theme/useCustomTheme';

type AvatarTitleProps = {
  title?: string;
  /** Completes the sentence that the name begins, such as "posted a review". */
  actionText?: string;
  subtitle?: string;
  onPressAvatar?: DebouncedPressableProps['onPress'];
  containerStyle?: StyleProp<ViewStyle>;
};

export function AvatarTitle({ title = '', actionText, subtitle, onPressAvatar, containerStyle }: AvatarTitleProps) {
  const { colors } = useCustomTheme();
  const nameLabel = `user ${title}`;
  return (
    <DebouncedPressable onPress={onPressAvatar} opacityEffect={!!onPressAvatar} style={containerStyle}>
      {title || actionText ? (
        <Text accessibilityLabel={nameLabel} weight="semibold">
          {title}
          {actionText ? <Text variant="bodySmall"> {actionText}</Text> : null}
        </Text>
      ) : null}
      {subtitle ? (
        <Text color={colors.gray[500]} variant="bodySmall" weight="medium">
          {subtitle}
        </Text>
      ) : null}
    </DebouncedPressable>
  );
}
