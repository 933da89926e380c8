import { useState } from 'react';

import { SocialCenterTab } from '@/constants/social';

import { ConnectionTabs, getShownCount } from './ConnectionTabs';
import { filterByName } from './filterByName';
import { MyFollowersList, MyFollowingList, MyFriendsList } from './lists/MyLists';
import { useFetchMyFollowing, useFetchMyFollwers, useFetchMyFriends } from './useMyConnections';

type MySocialCenterProps = { initialTab?: SocialCenterTab; query?: string };

export function MySocialCenter({ initialTab = SocialCenterTab.FRIENDS, query = '' }: MySocialCenterProps) {
  const [tab, setTab] = useState<SocialCenterTab>(initialTab);
  const friends = useFetchMyFriends();
  const followers = useFetchMyFollwers();
  const following = useFetchMyFollowing();

  const shownFriends = filterByName(friends.members, query);
  const shownRequests = filterByName(friends.pendingFriends, query);
  const shownFollowers = filterByName(followers.members, query);
  const shownFollowing = filterByName(following.members, query);

  return (
    <ConnectionTabs
      counts={{
        FRIENDS: getShownCount(friends, shownFriends),
        FOLLOWING: getShownCount(following, shownFollowing),
        FOLLOWERS: getShownCount(followers, shownFollowers),
      }}
      lists={{
        FRIENDS: <MyFriendsList {...friends} query={query} members={shownFriends} pendingFriends={shownRequests} />,
        FOLLOWING: <MyFollowingList {...following} query={query} members={shownFollowing} />,
        FOLLOWERS: <MyFollowersList {...followers} query={query} members={shownFollowers} />,
      }}
      setTab={setTab}
      tab={tab}
    />
  );
}
