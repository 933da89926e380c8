import { useIntl } from 'react-intl';
import { FlatList, View } from 'react-native';

import { FLOATING_ACTION_BUTTON_MARGIN, FLOATING_ACTION_BUTTON_SIZE } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import {
  testCollectionScreen,
  testViewConsumedButton,
  testViewDrinkabilityButton,
  testViewInCellarButton,
  testViewPendingButton,
  testViewPurchasedButton,
} from '@/constants/testIds';
import { MyCellarIcon } from '@/design-system/brand/MyCellarIcon';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { usePlatformAgnosticRefresh } from '@/design-system/scaffolding/usePlatformAgnosticRefresh';
import { containerStyles, FLEX_STYLE } from '@/design-system/text/containerStyles';
import { listStyles } from '@/design-system/text/listStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useRunOnReturnToScreen } from '@/navigation/currentRoute/useRunOnReturnToScreen';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { usePrerender } from '@/navigation/opening/usePrerender';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { allScopeSummariesSelector, selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { saveQuery, setScope } from '@/store/collection/cellarSlice';
import type { CollectionScope } from '@/store/collection/model/scopes';
import { useFetchMyCellar } from '@/store/collection/useFetchMyCellar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { CollectionUnavailable } from '@/widgets/collection/CollectionUnavailable';
import { UNKNOWN_COUNT } from '@/widgets/collection/unknownCount';

import { CELLAR_SCOPE_ICONS } from '../cellarScopeIcons';
import { ChatWithMyCellarFloatingActionButton } from '../ChatWithMyCellarFloatingActionButton';
import { TileButton } from './TileButton';

const messages = defineMessages({
  inCellarTitle: { defaultMessage: 'In Cellar', id: 'g9nTE0Aw' },
  pendingTitle: { defaultMessage: 'Pending Delivery', id: 'a7QckxXE' },
  consumedTitle: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
  purchasedTitle: { defaultMessage: 'Purchased', id: 'QsDWerDp' },
  drinkabilityTitle: { defaultMessage: 'Ready to Drink Report', id: 'CJvlR94O' },
  navItemDescription: {
    defaultMessage:
      '{numberOfBottles, number} {numberOfBottles, plural, one {bottle} other {bottles}} of {numberOfWines, number} {numberOfWines, plural, one {wine} other {wines}}',
    id: 'VSvLtptt',
  },
});

const tiles = [
  { scope: 'cellar', title: messages.inCellarTitle, summary: 'drinkability', testID: testViewInCellarButton },
  { scope: 'pending', title: messages.pendingTitle, summary: 'pending', testID: testViewPendingButton },
  { scope: 'consumed', title: messages.consumedTitle, summary: 'consumed', testID: testViewConsumedButton },
  { scope: 'purchased', title: messages.purchasedTitle, summary: 'purchased', testID: testViewPurchasedButton },
  {
    scope: 'drinkability',
    title: messages.drinkabilityTitle,
    summary: 'drinkability',
    testID: testViewDrinkabilityButton,
  },
] as const;

/** Keeps the floating button from covering the end of the list. */
const SPACE_AT_END = FLOATING_ACTION_BUTTON_SIZE + 2 * FLOATING_ACTION_BUTTON_MARGIN;

/** The first screen of the Collection tab: its five scopes and how much each holds. */
export function CellarLanding() {
  const { formatMessage } = useIntl();
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  usePrerender(ROUTES.CELLAR_SCOPE);
  // A swipe or the back key leaves a list with its search. Until that is cleared, the next list can't be prerendered.
  useRunOnReturnToScreen(() => void dispatch(saveQuery('')));
  const { height } = useTabBarVisibility();
  const isTabletLandscape = useIsTabletLandscape();
  const summaries = useAppSelector(allScopeSummariesSelector);
  const status = useAppSelector(selectBottlesStatus);
  const { refetchMyCellar, isRefreshing } = useFetchMyCellar();
  const { refreshControl } = usePlatformAgnosticRefresh({ onRefresh: refetchMyCellar, isLoading: isRefreshing });

  const openScope = (scope: CollectionScope) => {
    dispatch(setScope(scope));
    openRoute(ROUTES.CELLAR_SCOPE, { title: `${scope} list` });
  };

  return (
    <View style={FLEX_STYLE}>
      <FlatList
        contentContainerStyle={[containerStyles.maxWidthContainer, { paddingBottom: height + SPACE_AT_END }]}
        data={tiles}
        ItemSeparatorComponent={CardSeparator}
        keyExtractor={({ scope }) => scope}
        ListFooterComponent={status === 'loading' ? <LoadingSpinner /> : undefined}
        ListHeaderComponent={
          status === 'failed' ? (
            <CollectionUnavailable style={[cardStyles.defaultCardPadding, isTabletLandscape && styles.asWideAsCards]} />
          ) : undefined
        }
        refreshControl={refreshControl}
        renderItem={({ index, item: { scope, title, summary, testID } }) => {
          const { Bottles, Wines } = summaries[summary];
          const shownTitle = formatMessage(title);
          const counts = formatMessage(messages.navItemDescription, { numberOfBottles: Bottles, numberOfWines: Wines });
          return (
            <TileButton
              accessibilityHint={`navigate to ${shownTitle} collection`}
              description={status === 'succeeded' ? counts : UNKNOWN_COUNT}
              icon={<MyCellarIcon name={CELLAR_SCOPE_ICONS[scope]} solidBackgroundColor={theme.colors.gray[100]} />}
              onPress={() => openScope(scope)}
              style={index === 0 && listStyles.topItemCardList}
              testID={testID}
              title={shownTitle}
            />
          );
        }}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        testID={testCollectionScreen}
      />
      <ChatWithMyCellarFloatingActionButton />
    </View>
  );
}

const getStyles = themed(({ colors }) => ({
  list: { backgroundColor: colors.background, flex: 1 },
  asWideAsCards: { paddingHorizontal: 0 },
}));
