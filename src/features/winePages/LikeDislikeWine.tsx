import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { Card, type CardProps } from '@/design-system/cards/Card';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';
import { useLikeDislikeWine } from '@/widgets/wine/useLikeDislikeWine';

const messages = defineMessages({
  none: { id: 'wineDetails.default', defaultMessage: 'Do you like this wine?' },
  like: { id: 'wineDetails.like', defaultMessage: 'You like this wine.' },
  dislike: { id: 'wineDetails.dislike', defaultMessage: 'You dislike this wine.' },
  pressLike: { defaultMessage: 'Like', id: 'qtWLmtT2' },
  pressDislike: { defaultMessage: 'Dislike', id: '4OB335xi' },
});

/** On narrower phones the page's floating button covers the end of the row when the page opens. */
const MIN_WIDTH = 360;

type LikeDislikeWineProps = Omit<CardProps, 'children'> & { wineId: number };

export function LikeDislikeWine({ wineId, style, ...rest }: LikeDislikeWineProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { likeIt, handleLike, handleDislike, handleRemoveLike } = useLikeDislikeWine({ wineId });
  const pressDislike = useSinglePress(likeIt === false ? handleRemoveLike : handleDislike);
  const pressLike = useSinglePress(likeIt ? handleRemoveLike : handleLike);
  const question = likeIt === undefined ? messages.none : likeIt ? messages.like : messages.dislike;
  const { primary } = theme.colors;
  const isNarrow = useWindowDimensions().width < MIN_WIDTH;
  return (
    <Card {...rest} style={[styles.card, isNarrow && styles.clearOfEnd, style]}>
      <Text accessibilityLiveRegion="polite" style={styles.text}>
        {formatMessage(question)}
      </Text>
      <View style={styles.icons}>
        <QuorvelIcon
          accessibilityLabel={formatMessage(messages.pressDislike)}
          color={primary}
          name={likeIt === false ? 'ThumbsDownFill' : 'ThumbsDown'}
          onPress={pressDislike}
          size={24}
        />
        <QuorvelIcon
          accessibilityLabel={formatMessage(messages.pressLike)}
          color={primary}
          name={likeIt ? 'ThumbsUpFill' : 'ThumbsUp'}
          onPress={pressLike}
          size={24}
        />
      </View>
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  card: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  clearOfEnd: { gap: spacing.base, justifyContent: 'flex-start' },
  text: { flexShrink: 1 },
  icons: { flexDirection: 'row', gap: spacing.large },
}));
