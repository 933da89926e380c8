import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { fittedLine } from '@/platform/elements/fittedLine';

import { profileMessages as messages } from './profileMessages';

/** Limited, because three numbers must fit beside the photo. */
const MAX_FONT_SCALE = 1.25;

type StatItemProps = Pick<
  DebouncedPressableProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'onPress'
> & {
  /** If undefined, a lock icon shows instead. */
  primaryText?: string;
  secondaryText: string;
};

function StatItem({ primaryText, secondaryText, accessibilityRole = 'link', ...rest }: StatItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <DebouncedPressable accessibilityRole={accessibilityRole} disabled={!rest.onPress} style={styles.item} {...rest}>
      {primaryText === undefined ? (
        <QuorvelIcon name="Lock" size={22} style={styles.lock} />
      ) : (
        <Text maxFontSizeMultiplier={MAX_FONT_SCALE} variant="titleLarge">
          {primaryText}
        </Text>
      )}
      <Text
        {...fittedLine}
        color={theme.colors.gray[500]}
        maxFontSizeMultiplier={MAX_FONT_SCALE}
        style={styles.caption}
        variant="titleXS"
      >
        {secondaryText}
      </Text>
    </DebouncedPressable>
  );
}

type UserStatsProps = {
  /** Undefined if the member hides it. */
  collectionCount?: number;
  reviewCount: number;
  followerCount: number;
  canBrowseCellar: boolean;
  goToCellar?: () => void;
  goToReviews: () => void;
  goToFollowers: () => void;
};

export function UserStats({
  collectionCount,
  reviewCount,
  followerCount,
  canBrowseCellar,
  goToCellar,
  goToReviews,
  goToFollowers,
}: UserStatsProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage, formatNumber } = useIntl();
  const shorten = (count: number) => formatNumber(count, { notation: 'compact', compactDisplay: 'short' });
  const bottles = canBrowseCellar && collectionCount !== undefined ? shorten(collectionCount) : undefined;
  const bottlesLabel = `${bottles ?? 'unknown'} bottles in cellar`;
  return (
    <View style={styles.row}>
      <StatItem
        accessibilityHint={bottles && 'go to cellar collection'}
        accessibilityLabel={bottlesLabel}
        accessibilityRole={bottles ? 'link' : 'text'}
        onPress={goToCellar}
        primaryText={bottles}
        secondaryText={formatMessage(messages.collection)}
      />
      <StatItem
        accessibilityHint="go to reviews"
        onPress={goToReviews}
        primaryText={shorten(reviewCount)}
        secondaryText={formatMessage(messages.reviews)}
      />
      <StatItem
        accessibilityHint="go to followers"
        onPress={goToFollowers}
        primaryText={shorten(followerCount)}
        secondaryText={formatMessage(messages.followers)}
      />
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flex: 1, flexDirection: 'row', gap: spacing.smaller },
  // On small phones, each item is as wide as its caption. The captions align, even below a lock icon.
  item: { alignItems: 'center', flexGrow: 1, flexShrink: 1, justifyContent: 'flex-end', minHeight: 44 },
  lock: { marginBottom: spacing.smaller },
  caption: { textAlign: 'center', textTransform: 'uppercase' },
}));
