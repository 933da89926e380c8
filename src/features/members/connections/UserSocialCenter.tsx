import { useState } from 'react';
import { useIntl } from 'react-intl';

import type { UserProfile } from '@/api/records/member';
import { SocialCenterTab } from '@/constants/social';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { defineMessages } from '@/utils/defineMessages';

import { messages } from './connectionMessages';
import { ConnectionTabs, getShownCount } from './ConnectionTabs';
import { filterByName } from './filterByName';
import { UserFollowersList, UserFollowingList, UserFriendsList } from './lists/UserLists';
import { useUserFollowers, useUserFollowing, useUserFriends } from './useUserConnections';

const titles = defineMessages({
  list: { defaultMessage: "{name}'s {list}", id: 'TJoOC3W5' },
  counted: { defaultMessage: "{name}'s {list} ({count})", id: '1l7iMiEx' },
});

/** Titles of the lists, and their counts according to the profile. */
const TABS = {
  FRIENDS: { list: messages.friendsNoCount, count: ({ Buddies }: Partial<UserProfile>) => Buddies },
  FOLLOWING: {
    list: messages.followingNoCount,
    count: ({ UserIsFanOfList }: Partial<UserProfile>) => UserIsFanOfList?.length,
  },
  FOLLOWERS: { list: messages.followerNoCount, count: ({ Fans }: Partial<UserProfile>) => Fans },
};

/** Sets the screen's title for the navigator. The header itself only shows the member's name. */
function usePageTitle(tab: SocialCenterTab, profile: Partial<UserProfile> | undefined) {
  const { formatMessage } = useIntl();

  const getTitle = () => {
    const name = profile?.Name;
    if (!name) return name;
    const list = formatMessage(TABS[tab].list);
    const count = TABS[tab].count(profile);
    return formatMessage(count ? titles.counted : titles.list, { name, list, count });
  };
  useScreenTitle(getTitle());
}

type UserSocialCenterProps = {
  userId: number;
  profile?: Partial<UserProfile>;
  /** Set if the profile failed to load: retrying a list then retries the profile, too. */
  reloadProfile?: () => void;
  initialTab?: SocialCenterTab;
  query?: string;
};

export function UserSocialCenter({
  userId,
  profile,
  reloadProfile,
  initialTab = SocialCenterTab.FRIENDS,
  query = '',
}: UserSocialCenterProps) {
  const [tab, setTab] = useState<SocialCenterTab>(initialTab);
  usePageTitle(tab, profile);
  const friends = useUserFriends(userId);
  const followers = useUserFollowers(userId);
  const following = useUserFollowing(userId);

  const shownFriends = filterByName(friends.members, query);
  const shownFollowers = filterByName(followers.members, query);
  const shownFollowing = filterByName(following.members, query);
  const getCommon = (reload: () => void) => ({
    userId,
    query,
    reload: () => {
      reload();
      reloadProfile?.();
    },
  });

  return (
    <ConnectionTabs
      counts={{
        FRIENDS: getShownCount(friends, shownFriends),
        FOLLOWING: getShownCount(following, shownFollowing),
        FOLLOWERS: getShownCount(followers, shownFollowers),
      }}
      lists={{
        FRIENDS: <UserFriendsList {...friends} {...getCommon(friends.reload)} members={shownFriends} />,
        FOLLOWING: <UserFollowingList {...following} {...getCommon(following.reload)} members={shownFollowing} />,
        FOLLOWERS: <UserFollowersList {...followers} {...getCommon(followers.reload)} members={shownFollowers} />,
      }}
      setTab={setTab}
      tab={tab}
    />
  );
}
