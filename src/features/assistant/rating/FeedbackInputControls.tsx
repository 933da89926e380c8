import type { Ref } from 'react';
import { useIntl } from 'react-intl';
import { View, type StyleProp, type TextInput, type ViewStyle } from 'react-native';

import { ROUTES } from '@/constants/routes';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { IconButton } from '@/design-system/pressables/IconButton';
import { AnimateHeight } from '@/design-system/scaffolding/AnimateHeight';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import type { Thumb } from './useFeedbackRef';

const messages = defineMessages({
  question: { defaultMessage: 'Was this helpful?', id: 'ivtSk0tO' },
  comments: { defaultMessage: 'Comments', id: 'wCgTu5Lc' },
  placeholder: {
    defaultMessage: 'Your feedback helps to improve our product. Tell us about your experience.',
    id: 'iTJKwP9C',
  },
});

const LABELS = { up: 'Thumbs Up', down: 'Thumbs Down' };
const COMMENT_HEIGHT = 100;

type ThumbButtonProps = { thumb: Thumb; isChosen: boolean; onPress: () => void };

function ThumbButton({ thumb, isChosen, onPress }: ThumbButtonProps) {
  const styles = getStyles(useCustomTheme());
  const iconName = thumb === 'up' ? 'ThumbsUp' : 'ThumbsDown';
  return (
    <IconButton
      accessibilityLabel={LABELS[thumb]}
      accessibilityState={{ selected: isChosen }}
      name={isChosen ? `${iconName}Fill` : iconName}
      onPress={onPress}
      size={24}
      style={[styles.thumb, isChosen && styles.chosen]}
    />
  );
}

type FeedbackInputControlsProps = {
  /** Of the comment field. */
  ref?: Ref<TextInput>;
  upOrDown?: Thumb;
  isSubmitting?: boolean;
  onPressThumbsUp: () => void;
  onPressThumbsDown: () => void;
  /** Initial text of the comment field. */
  comment?: string;
  onChangeText: (text: string) => void;
  autoFocus?: boolean;
  /** By default, the comment field appears once a thumb is selected. */
  shouldAlwaysShowInput?: boolean;
  style?: StyleProp<ViewStyle>;
};

export function FeedbackInputControls({
  ref,
  upOrDown,
  isSubmitting = false,
  onPressThumbsUp,
  onPressThumbsDown,
  comment,
  onChangeText,
  autoFocus,
  shouldAlwaysShowInput = false,
  style,
}: FeedbackInputControlsProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.controls, style]}>
      <View style={styles.frame}>
        <Text style={styles.question}>{formatMessage(messages.question)}</Text>
        <ThumbButton isChosen={upOrDown === 'up'} onPress={onPressThumbsUp} thumb="up" />
        <ThumbButton isChosen={upOrDown === 'down'} onPress={onPressThumbsDown} thumb="down" />
      </View>
      {(shouldAlwaysShowInput || upOrDown) && (
        <AnimateHeight>
          <InputWithLabel
            autoCorrect
            autoFocus={autoFocus}
            disabled={isSubmitting}
            inputHeight={COMMENT_HEIGHT}
            onChangeText={onChangeText}
            placeholder={formatMessage(messages.placeholder)}
            ref={ref}
            routeName={ROUTES.INSIGHTS}
            title={formatMessage(messages.comments)}
            value={comment}
          />
        </AnimateHeight>
      )}
    </View>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  controls: { gap: spacing.large },
  frame: {
    alignItems: 'center',
    borderColor: colors.border,
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flexDirection: 'row',
    gap: spacing.base,
    padding: spacing.baseAndAHalf,
  },
  question: { flex: 1 },
  thumb: {
    backgroundColor: colors.white,
    borderColor: colors.border,
    borderWidth: spacing.hairline,
  },
  chosen: { backgroundColor: 'transparent' },
}));
