import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';

import { Avatar } from '@/design-system/avatars/Avatar';
import { Badge } from '@/design-system/avatars/Badge';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Card } from '@/design-system/cards/Card';
import { Text } from '@/design-system/text/Text';
import { useTitleLines } from '@/design-system/text/useTitleLines';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useOnPressAvatar } from '@/navigation/opening/useOnPressAvatar';
import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  reviews: { defaultMessage: '{noteCount, number, ::compact-short} Reviews', id: '7H8LPWr6' },
});

type SocialCardProps = {
  userId?: number;
  name?: string;
  profilePhotoUrl?: string | null;
  /** Number of reviews by the member, shown if there is no `information`. */
  notes?: number;
  information?: string;
  location?: string;
  /** Relationship with the signed-in member, such as "Following". */
  badge?: string;
  actionButton?: ReactNode;
  loading?: boolean;
  onPressMemberAnalytics?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Minimum width at font scale 1. If it doesn't fit, the button wraps instead of the name breaking apart. */
const MIN_NAME_WIDTH = 90;

export function SocialCard({
  userId,
  name = '',
  profilePhotoUrl,
  notes,
  information,
  location,
  badge,
  actionButton,
  loading = false,
  onPressMemberAnalytics,
  style,
}: SocialCardProps) {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { fontScale } = useWindowDimensions();
  const nameLines = useTitleLines();
  const isMyProfile = useAppSelector(selectUserId) === userId;
  const { onPressAvatar } = useOnPressAvatar({ iUser: userId, isMyProfile });

  const openProfile = () => {
    onPressMemberAnalytics?.();
    onPressAvatar();
  };

  const details = information || (notes ? formatMessage(messages.reviews, { noteCount: notes }) : '');

  const content = (
    <>
      <Avatar
        imageSrc={profilePhotoUrl ?? undefined}
        key={profilePhotoUrl}
        name={name}
        onPressAvatar={openProfile}
        size={48}
      />
      <View style={[styles.column, { minWidth: MIN_NAME_WIDTH * fontScale }]}>
        <View style={[styles.title, fontScale > 1 && styles.enlargedTitle]}>
          <Text numberOfLines={nameLines} style={styles.name} weight="semibold">
            {name}
          </Text>
          {!!badge && <Badge>{badge}</Badge>}
        </View>
        {!!details && <Text variant="bodySmall">{details}</Text>}
        {!!location && (
          <Text color={theme.colors.gray[500]} style={styles.location} variant="bodyXS">
            {location}
          </Text>
        )}
      </View>
      {!!actionButton && <View style={styles.action}>{actionButton}</View>}
    </>
  );

  return (
    <Card accessibilityLabel={loading ? name : undefined} onPress={openProfile} style={[styles.card, style]}>
      <View style={styles.row}>{loading ? <ActivityIndicator style={styles.spinner} /> : content}</View>
    </Card>
  );
}

const getStyles = themed(({ spacing }) => ({
  card: { minHeight: 88, justifyContent: 'center', paddingVertical: spacing.baseAndAHalf },
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: spacing.baseAndAHalf },
  action: { marginLeft: 'auto' },
  column: { flex: 1, gap: spacing.smallest },
  title: { alignItems: 'center', flexDirection: 'row', gap: spacing.base },
  enlargedTitle: { flexWrap: 'wrap', rowGap: spacing.smallest },
  name: { flexShrink: 1 },
  // Aligns places in right-to-left scripts with the name.
  location: { alignSelf: 'flex-start', maxWidth: '100%' },
  spinner: { flex: 1 },
}));
