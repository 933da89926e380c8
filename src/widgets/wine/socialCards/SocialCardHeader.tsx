import type { ReactNode } from 'react';
import { View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { CATEGORIES } from '@/constants/analytics';
import type { ActivityPost } from '@/constants/activity';
import { Avatar } from '@/design-system/avatars/Avatar';
import { AvatarTitle } from '@/design-system/avatars/AvatarTitle';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { useOnPressAvatar } from '@/navigation/opening/useOnPressAvatar';

import { isScored } from '../score/getScoreText';
import { ScoreBadge } from '../score/ScoreBadge';
import { formatCardDate } from './formatCardDate';

type SocialCardHeaderProps = {
  name?: string;
  imageSrc?: string | null;
  date?: string;
  showTime?: boolean;
  /** Applies to the photo only. */
  disableOnPress?: boolean;
  rating?: number | string;
  isAuthor?: boolean;
  note?: WineReview;
  socialItem?: ActivityFeedItem;
  userId?: number;
  wineId?: number;
  /** Follows the member's name, such as "purchased". */
  actionText?: string;
  type?: ActivityPost;
  renderActionMenu?: ReactNode;
};

export function SocialCardHeader({
  name = '',
  imageSrc,
  date,
  showTime,
  disableOnPress = false,
  rating,
  isAuthor = false,
  note,
  socialItem,
  userId,
  wineId,
  actionText,
  type,
  renderActionMenu,
}: SocialCardHeaderProps) {
  const styles = getStyles(useCustomTheme());
  const iUser = note?.iUser || socialItem?.iUser || userId;
  const { onPressAvatar } = useOnPressAvatar({
    iUser,
    isMyProfile: isAuthor,
    analyticsMeta: {
      iUser,
      iWine: wineId,
      iNote: note?.iNote,
      category: CATEGORIES.SOCIAL,
      variant: type,
      label: name,
    },
  });

  return (
    <View style={styles.row}>
      <View style={styles.member}>
        <Avatar
          imageSrc={imageSrc || undefined}
          key={imageSrc}
          name={name}
          onPressAvatar={disableOnPress ? undefined : onPressAvatar}
          size={32}
        />
        <AvatarTitle
          actionText={actionText}
          containerStyle={styles.name}
          onPressAvatar={onPressAvatar}
          subtitle={formatCardDate(date, showTime)}
          title={name}
        />
      </View>
      <View style={styles.end}>
        {isScored(rating) && (
          <ScoreBadge
            icon={isAuthor ? 'User' : undefined}
            score={rating}
            textVariant="headlineXS"
            variant={isAuthor ? 'my' : 'community'}
          />
        )}
        {renderActionMenu}
      </View>
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', gap: spacing.base, justifyContent: 'space-between' },
  member: { alignItems: 'center', flex: 1, flexDirection: 'row', gap: spacing.base },
  name: { flexShrink: 1 },
  end: { alignItems: 'flex-start', flexDirection: 'row', gap: spacing.smaller },
}));
