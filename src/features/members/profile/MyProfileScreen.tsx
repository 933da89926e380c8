import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { testSettingsButton } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { SCREEN_TYPE } from '@/design-system/headers/ScreenHeader';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useSharing } from '@/navigation/webPages/useSharing';
import { allScopeSummariesSelector } from '@/store/collection/cellarSelectors';
import { useAreBottlesLoaded } from '@/store/collection/useAreBottlesLoaded';
import {
  selectFollowingFetchStatus,
  selectMyConnectionCounts,
  selectMyPendingRequestCount,
} from '@/store/members/connectionSelectors';
import { fetchMyFollowingThunk, fetchMyPendingFriendRequestsThunk } from '@/store/members/connectionThunks';
import { selectMyProfile, selectProfileImage, selectProfileStatus } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { WhenMemberLoaded } from '@/widgets/members/WhenMemberLoaded';

import { Profile } from './Profile';

const messages = defineMessages({
  settings: { defaultMessage: 'settings', id: 'oFJ8Henf' },
  pendingRequest: { defaultMessage: 'You have a pending friend request.', id: 'NbLq/Eov' },
});

function useHeader(iUser: number | undefined) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { shareProfile } = useSharing({ profileId: iUser });

  const handleSettingsPress = () => {
    track(EVENTS.PRESS_SETTINGS, {
      action: ACTIONS.PRESS,
      entity: ENTITY.BUTTON,
      category: CATEGORIES.MY_PROFILE,
    });
    openRoute(ROUTES.SETTINGS);
  };

  useSetScreenHeader({
    type: SCREEN_TYPE.SECTION,
    rightActions: (
      <>
        {!!iUser && (
          <ScreenHeaderAction
            accessibilityLabel={ACCESSIBILITY_LABELS.SHARE_PROFILE}
            icon="Export"
            onPress={() => void shareProfile()}
            variant="icon"
          />
        )}
        <ScreenHeaderAction
          accessibilityLabel={formatMessage(messages.settings)}
          icon="Gear"
          isTrailing
          onPress={handleSettingsPress}
          testID={testSettingsButton}
          variant="icon"
        />
      </>
    ),
  });
}

function PendingRequest() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  return (
    <Callout icon="Users" onPress={() => openRoute(ROUTES.MY_SOCIAL, { initialTab: 'FRIENDS' })}>
      {formatMessage(messages.pendingRequest)}
    </Callout>
  );
}

export function MyProfileScreen() {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectMyProfile);
  const profilePhotoUrl = useAppSelector(selectProfileImage);
  const profileStatus = useAppSelector(selectProfileStatus);
  const followingStatus = useAppSelector(selectFollowingFetchStatus);
  const hasRequests = useAppSelector(selectMyPendingRequestCount) > 0;
  const { friends, following, followers } = useAppSelector(selectMyConnectionCounts);
  const { cellar, pending, consumed, purchased } = useAppSelector(allScopeSummariesSelector);
  const areBottlesLoaded = useAreBottlesLoaded();
  useHeader(profile.iUser);

  // Refetches both lists with each new profile, because they may have changed since. Waits while a profile is loading.
  const isProfileLoading = profileStatus === 'loading';
  useEffect(() => {
    if (isProfileLoading) return;
    void dispatch(fetchMyFollowingThunk());
    void dispatch(fetchMyPendingFriendRequestsThunk());
  }, [dispatch, isProfileLoading, profile]);

  // 0 is only shown once the list has loaded. From then on, the count stays visible during refetches.
  const [isFollowingLoaded, setIsFollowingLoaded] = useState(following > 0);
  if (!isFollowingLoaded && (following > 0 || followingStatus === 'succeeded')) setIsFollowingLoaded(true);
  return (
    <WhenMemberLoaded>
      <Profile
        cellarCount={areBottlesLoaded ? cellar.Bottles : undefined}
        consumedCount={areBottlesLoaded ? consumed.Bottles : undefined}
        followerCount={followers}
        followingCount={isFollowingLoaded ? following : undefined}
        friendCount={friends}
        isMyProfile
        notificationCallout={hasRequests && <PendingRequest />}
        pendingCount={areBottlesLoaded ? pending.Bottles : undefined}
        // The profile may have loaded before the latest purchases.
        profile={areBottlesLoaded ? { ...profile, Purchased: purchased.Bottles } : profile}
        profilePhotoUrl={profilePhotoUrl}
      />
    </WhenMemberLoaded>
  );
}
