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

type ConnectionTabsProps = {
  /** An address can name any tab: with one that isn't there, no list shows until the member chooses. */
  tab: string;
  setTab: (id: string) => void;
  lists: Record<keyof typeof SocialCenterTab, ReactElement>;
  /** How many members each list shows, as far as that is known. */
  counts: Record<keyof typeof SocialCenterTab, number | undefined>;
};

export function ConnectionTabs({ tab, setTab, lists, counts }: ConnectionTabsProps) {
  const { formatMessage, formatNumber } = useIntl();
  const formatCount = (count?: number) =>
    count === undefined ? undefined : formatNumber(count, { notation: 'compact', compactDisplay: 'short' });
  return (
    <TabsView<string>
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
