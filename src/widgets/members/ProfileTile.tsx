import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { readCellarSummaryAnalytics } from '@/analytics/useCellarSummaryAnalytics';
import type { MemberSummary } from '@/api/records/member';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ENGLISH_US } from '@/constants/locale';
import { Avatar } from '@/design-system/avatars/Avatar';
import { Button } from '@/design-system/buttons/Button';
import { Card } from '@/design-system/cards/Card';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { numberFormatter } from '@/localisation/formatters';
import { useOnPressAvatar } from '@/navigation/opening/useOnPressAvatar';
import { createFittedLine } from '@/platform/elements/fittedLine';
import { getLocationValue } from '@/store/members/model/profileFields';
import { selectUserId } from '@/store/members/usersSlice';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useFollowActions } from './connections/useFollowActions';
import { useFriendActions } from './connections/useFriendActions';
import { useOnlyVerifiedOnPress } from './connections/useOnlyVerifiedOnPress';

const BUTTON_LABEL = 'follow this member';

/** Starts with the visible text, because voice control goes by what members see. */
const getAccessibilityLabel = (text: string) =>
  BUTTON_LABEL.startsWith(`${text.toLowerCase()} `) ? BUTTON_LABEL : `${text}, ${BUTTON_LABEL}`;

const messages = defineMessages({
  follow: { defaultMessage: 'Follow', id: 'ieGrWod3' },
  following: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
  addFriend: { defaultMessage: 'Add Friend', id: 'l0jKdBmB' },
  requested: { defaultMessage: 'Requested', id: 'jDG/zHUM' },
  friends: { defaultMessage: 'Friends', id: 'NUknhDtO' },
  review: { defaultMessage: '{count} Review', id: 'BnPfzkpf' },
  reviews: { defaultMessage: '{count} Reviews', id: 's41VVlhV' },
});

type ProfileTileProps = MemberSummary & {
  type?: 'follow' | 'friend';
  analyticsMeta?: AnalyticsMeta;
};

type TileButton = Pick<ProfileTileProps, 'iUser' | 'Name' | 'ProfilePhotoUrl'> & {
  type: 'follow' | 'friend';
  analyticsMeta: () => AnalyticsMeta;
};

function useTileButton({ type, iUser, Name, ProfilePhotoUrl, analyticsMeta }: TileButton) {
  const { formatMessage } = useIntl();
  const { isFollowing, isFriend, isRequested } = useUserConnectionStatus(iUser);
  const isFriendTile = type === 'friend';
  const isConnected = isFriendTile ? isFriend || isRequested : isFollowing;

  const getText = () => {
    if (!isFriendTile) return isFollowing ? messages.following : messages.follow;
    if (isFriend) return messages.friends;
    return isRequested ? messages.requested : messages.addFriend;
  };
  const text = formatMessage(getText());

  const options = { analyticsMeta: () => ({ ...analyticsMeta(), label: text }) };
  const { handleFollow, handleUnfollow, isLoading: isFollowLoading } = useFollowActions(options);
  const { handleFriend, handleUnfriend, isLoading: isFriendLoading } = useFriendActions(options);

  const press = () => {
    if (isFriendTile) return isConnected ? handleUnfriend(iUser, Name) : handleFriend(iUser, Name);
    return isConnected ? handleUnfollow(iUser, Name) : handleFollow(iUser, Name, ProfilePhotoUrl);
  };
  const { onPressIfValidEmail } = useOnlyVerifiedOnPress({ onPress: press });
  const onPress = useSinglePress(onPressIfValidEmail);
  return { text, isConnected, isLoading: isFriendTile ? isFriendLoading : isFollowLoading, onPress };
}

export function ProfileTile({
  type = 'follow',
  iUser,
  Name,
  ProfilePhotoUrl,
  Notes,
  City,
  Country,
  Campaign,
  analyticsMeta,
}: ProfileTileProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const isMyProfile = useAppSelector(selectUserId) === iUser;
  const readMeta = () => ({ iUser, ...readCellarSummaryAnalytics(), ...analyticsMeta });

  const { onPressAvatar } = useOnPressAvatar({
    iUser,
    isMyProfile,
    analyticsMeta: () => ({
      event: EVENTS.PRESS_USER_CARD,
      action: ACTIONS.PRESS,
      category: CATEGORIES.HOME,
      entity: ENTITY.USER_CARD,
      campaign: Campaign,
      label: Name,
      ...readMeta(),
    }),
  });
  const { text, isConnected, isLoading, onPress } = useTileButton({
    type,
    iUser,
    Name,
    ProfilePhotoUrl,
    analyticsMeta: readMeta,
  });

  const place = getLocationValue(City, '', Country).replace('United States', 'USA');
  const count = numberFormatter(ENGLISH_US, { notation: 'compact' }).format(Notes || 0);

  return (
    <Card isResponsive={false} onPress={onPressAvatar} style={styles.tile}>
      <Avatar
        imageSrc={ProfilePhotoUrl ?? undefined}
        key={ProfilePhotoUrl}
        name={Name}
        onPressAvatar={onPressAvatar}
        size={112}
      />
      <Text {...oneLine} style={styles.text} weight="bold">
        {Name}
      </Text>
      {!!place && (
        <Text {...oneLine} style={styles.text} variant="bodySmall">
          {place}
        </Text>
      )}
      <Text numberOfLines={1} style={styles.text} variant="bodySmall">
        {formatMessage(count === '1' ? messages.review : messages.reviews, { count })}
      </Text>
      <View style={styles.button}>
        <Button
          accessibilityLabel={getAccessibilityLabel(text)}
          fullwidth
          icon={isConnected ? 'Check' : undefined}
          label={text}
          loading={isLoading}
          mode={isConnected ? 'outlined' : 'contained'}
          onPress={onPress}
          size="md"
        />
      </View>
    </Card>
  );
}

/** Long texts shrink before they are truncated. */
const oneLine = createFittedLine(0.75);

const getStyles = themed(({ spacing }) => ({
  // Aligns the buttons of a row whose tiles differ in height.
  tile: { alignSelf: 'stretch', flexGrow: 1, maxWidth: 176, padding: spacing.baseAndAHalf, width: 176 },
  text: { textAlign: 'center' },
  button: { marginTop: 'auto', paddingTop: spacing.smaller },
}));
