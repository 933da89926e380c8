import { useIntl } from 'react-intl';

import type { MemberSearchResult } from '@/api/records/member';
import { getProfileImageUrl } from '@/platform/imageUrls';
import { getLocationValue } from '@/store/members/model/profileFields';
import { isFullProfile, selectProfileById } from '@/store/members/userProfileSlice';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { SocialCard } from '@/widgets/members/SocialCard';

const messages = defineMessages({
  reviews: { defaultMessage: '{reviews} Reviews', id: 'tNcvSwda' },
  collectionAndReviews: { defaultMessage: '{collection} Collection • {reviews} Reviews', id: '0lxG+Tr5' },
});

/** The relationship between the two members. If the profile is loaded, the store is more current than the search. */
function useBadge({ iUser, iBuddyGiven, iBuddyReceived, iFavorite, iFollower }: MemberSearchResult) {
  const isProfileLoaded = useAppSelector((state) => isFullProfile(selectProfileById(iUser)(state)));
  const { isFriend, isFollowing } = useUserConnectionStatus(iUser);
  if (isProfileLoaded ? isFriend : iBuddyGiven && iBuddyReceived) return 'Friend';
  if (isProfileLoaded ? isFollowing : iFavorite) return 'Following';
  return iFollower ? 'Follower' : undefined;
}

type SearchMemberProps = { member: MemberSearchResult; onPress: () => void };

export function SearchMember({ member, onPress }: SearchMemberProps) {
  const { formatMessage, formatNumber } = useIntl();
  const badge = useBadge(member);
  const { iUser, Name, City, Province, Country, fHideBottleCount, ProfilePhotoFileName } = member;
  const notes = Math.max(member.Notes ?? 0, 0);
  const bottles = fHideBottleCount === 1 ? 0 : (member.Bottles ?? 0);

  const shorten = (count: number) => formatNumber(count, { notation: 'compact' });
  const getInformation = () => {
    const reviews = shorten(notes);
    if (bottles > 0) return formatMessage(messages.collectionAndReviews, { collection: shorten(bottles), reviews });
    return notes > 0 ? formatMessage(messages.reviews, { reviews }) : '';
  };

  return (
    <SocialCard
      badge={badge}
      information={getInformation()}
      location={getLocationValue(City, Province, Country)}
      name={Name}
      onPressMemberAnalytics={onPress}
      profilePhotoUrl={getProfileImageUrl(ProfilePhotoFileName)}
      userId={iUser}
    />
  );
}
