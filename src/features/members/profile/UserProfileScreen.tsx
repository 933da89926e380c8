import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';

import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { Avatar } from '@/design-system/avatars/Avatar';
import { Card } from '@/design-system/cards/Card';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { containerStyles } from '@/design-system/text/containerStyles';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useSharing } from '@/navigation/webPages/useSharing';
import { useMemberProfile } from '@/store/members/useMemberProfile';
import type { StoredProfile } from '@/store/members/userProfileSlice';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { FailedProfile } from '@/widgets/members/FailedProfile';

import { UserNotFound } from '../UserNotFound';
import { NameLocationUserSince } from './NameLocationUserSince';
import { PHOTO_SIZE, Profile } from './Profile';
import { ProfileCallout } from './ProfileCallout';

/** Shows the partial profile that lists contained, while the full one is loading or has failed. */
function PartialProfile({ profile, children }: { profile: StoredProfile; children: ReactNode }) {
  const styles = getStyles(useCustomTheme());
  const { Name = '', ProfilePhotoUrl, City, Province, Country } = profile;
  return (
    <ScrollView contentContainerStyle={containerStyles.scrollContentContainer} style={styles.screen}>
      <Card style={[listStyles.topItemCardList, styles.card]}>
        <Avatar imageSrc={ProfilePhotoUrl ?? undefined} key={ProfilePhotoUrl} name={Name} size={PHOTO_SIZE} />
        <NameLocationUserSince city={City} country={Country} isPublic name={Name} province={Province} />
      </Card>
      {children}
    </ScrollView>
  );
}

function UserProfile({ userId }: { userId: number }) {
  const { status, profile, reload } = useMemberProfile(userId);
  const { isBlocked, isRequested } = useUserConnectionStatus(userId);
  const { shareProfile } = useSharing({ profileId: userId });
  useSetScreenHeader({
    rightActions: (
      <ScreenHeaderAction
        accessibilityLabel={ACCESSIBILITY_LABELS.SHARE_PROFILE}
        icon="Export"
        isTrailing
        onPress={() => void shareProfile()}
        variant="icon"
      />
    ),
  });

  if (status === 'notFound') return <UserNotFound />;
  if (status !== 'full') {
    const rest = status === 'failed' ? <FailedProfile onRetry={reload} /> : <LoadingSpinner />;
    return profile ? <PartialProfile profile={profile}>{rest}</PartialProfile> : rest;
  }

  const bottleCounts = profile.fHideBottleCount
    ? undefined
    : { cellarCount: profile.Bottles, pendingCount: profile.Pending, consumedCount: profile.Consumed };
  return (
    <Profile
      {...bottleCounts}
      followerCount={profile.Fans}
      followingCount={profile.UserIsFanOfList?.length}
      friendCount={profile.Buddies}
      isMyProfile={false}
      notificationCallout={
        (isBlocked || isRequested) && <ProfileCallout isBlocked={isBlocked} isRequested={isRequested} />
      }
      profile={profile}
      profilePhotoUrl={profile.ProfilePhotoUrl}
    />
  );
}

export const UserProfileScreen = withRouteParams({ userId: integer }, withConfirmationModal(UserProfile));

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  card: { alignItems: 'flex-start', gap: spacing.large },
}));
