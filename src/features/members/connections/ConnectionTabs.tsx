import type { ReactElement } from 'react';
import { useIntl } from 'react-intl';

import { SocialCenterTab } from '@/constants/social';
import { TabsView } from '@/design-system/tabs/TabsView';

import { messages } from './connectionMessages';

const TABS = [
  { id: SocialCenterTab.FRIENDS, title: messages.friendsNoCount },
  { id: SocialCenterTab.FOLLOWING, title: messages.followingNoCount },
  { id: SocialCenterTab.FOLLOWERS, title: messages.followerNoCount },
] as const;

/** The number of listed members, or nothing while the list is loading or after a failure. */
export const getShownCount = (list: { loading: boolean; error: boolean }, shown: readonly unknown[]) =>
  list.loading || list.error ? undefined : shown.length;

type ConnectionTabsProps = {
  tab: SocialCenterTab;
  setTab: (id: SocialCenterTab) => void;
  lists: Record<SocialCenterTab, ReactElement>;
  counts: Record<SocialCenterTab, number | undefined>;
};

export function ConnectionTabs({ tab, setTab, lists, counts }: ConnectionTabsProps) {
  const { formatMessage, formatNumber } = useIntl();
  const formatCount = (count?: number) =>
    count === undefined ? undefined : formatNumber(count, { notation: 'compact', compactDisplay: 'short' });
  return (
    <TabsView
      setTab={setTab}
      tab={tab}
      tabs={TABS.map(({ id, title }) => ({
        id,
        title: formatMessage(title),
        count: formatCount(counts[id]),
        renderTab: () => lists[id],
      }))}
    />
  );
}
