import type { FlashListRef } from '@shopify/flash-list';
import { useScrollToTop } from 'expo-router/react-navigation';
import { useEffect, useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { ACTIVITY_FEEDS } from '@/constants/activity';
import { testActivityScreen } from '@/constants/testIds';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { TabsView } from '@/design-system/tabs/TabsView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { oneOfOrFirst } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useReduceMotion } from '@/platform/reduceMotion';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { selectBottlesStatus, selectCellarSummary } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { FollowingActivityFeed } from './FollowingActivityFeed';
import { ForYouActivityFeed } from './ForYouActivityFeed';

const { FOR_YOU, FOLLOWING } = ACTIVITY_FEEDS;
const TABS = [FOR_YOU, FOLLOWING] as const;
type FeedTab = (typeof TABS)[number];

const messages = defineMessages({
  forYou: { defaultMessage: 'For You', id: '5KhEnUXB' },
  following: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
});

function ActivityFeeds({ initialTab }: { initialTab: FeedTab }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const [tab, setTab] = useState<FeedTab>(initialTab);
  const forYou = useRef<FlashListRef<WineReview>>(null);
  const following = useRef<FlashListRef<ActivityFeedItem>>(null);
  const animated = !useReduceMotion();
  const scrollToTop = () => {
    forYou.current?.scrollToOffset({ animated, offset: 0 });
    following.current?.scrollToOffset({ animated, offset: 0 });
  };
  useScrollToTop(useRef({ scrollToTop }));

  const runWhileFocused = useRunWhileFocused();
  // Without bottles the "For You" feed is empty. The screen is prerendered: bottles may still arrive before it is
  // opened.
  const areBottlesLoaded = useAppSelector((state) => selectBottlesStatus(state) === 'succeeded');
  const hasBottles = useAppSelector((state) => selectCellarSummary(state).Bottles > 0);
  const hasChosen = useRef(false);
  useEffect(() => {
    if (!areBottlesLoaded || hasChosen.current) return;
    setTab(hasBottles ? initialTab : FOLLOWING);
    return runWhileFocused(() => {
      hasChosen.current = true;
    });
  }, [areBottlesLoaded, hasBottles, initialTab, runWhileFocused]);

  const choose = (id: FeedTab) => {
    hasChosen.current = true;
    if (id === tab) scrollToTop();
    else setTab(id);
  };

  return (
    <View style={styles.screen} testID={testActivityScreen}>
      <TabsView
        setTab={choose}
        tab={tab}
        tabsHeaderStyle={styles.tab}
        tabs={[
          {
            id: FOR_YOU,
            title: formatMessage(messages.forYou),
            renderTab: () => <ForYouActivityFeed ref={forYou} />,
          },
          {
            id: FOLLOWING,
            title: formatMessage(messages.following),
            renderTab: () => <FollowingActivityFeed isSelected={tab === FOLLOWING} ref={following} />,
          },
        ]}
      />
    </View>
  );
}

const FeedsWithDialogs = withConfirmationModal(ActivityFeeds);

export const Activity = withRouteParams({ initialTab: oneOfOrFirst(TABS) }, ({ initialTab }) => (
  <FeedsWithDialogs initialTab={initialTab} key={initialTab} />
));

const getStyles = themed(({ colors }) => ({
  screen: { backgroundColor: colors.background, flex: 1 },
  // Aligned with the cards below.
  tab: { marginHorizontal: cardStyles.defaultCardPadding.padding },
}));
