/*
 * Builds the page of one wine: a top section, a sticky tab header and four tab bodies inside a
 * single scroll view. The route param gives the wine id, `useWine` loads the record, and a
 * placeholder stands in until there is one. `useTabScroll` connects the tabs with the shared
 * scroll view and gets the measured top and body. Scroll events also collapse the label of the
 * floating insights button, through a ref that the button fills.
 */
import { useRef } from 'react';
import { useIntl } from 'react-intl';
import { ScrollView, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { FLOATING_ACTION_BUTTON_MARGIN, FLOATING_ACTION_BUTTON_SIZE } from '@/constants/layout';
import { testWineDetailsScreen, testWineDetailsScrollview } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { useSetScreenHeader } from '@/design-system/headers/useSetScreenHeader';
import { ScrollWindowContext } from '@/design-system/lists/longRows/scrollWindow';
import { TabBody } from '@/design-system/tabs/TabBody';
import { TabHeader } from '@/design-system/tabs/TabHeader';
import { TabHeaderTitle } from '@/design-system/tabs/TabHeaderTitle';
import { Tabs } from '@/design-system/tabs/Tabs';
import { TabView } from '@/design-system/tabs/TabView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useReduceMotion } from '@/platform/reduceMotion';
import { useSharing } from '@/navigation/webPages/useSharing';
import { defineMessages } from '@/utils/defineMessages';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { useWine } from '@/widgets/wine/useWine';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { useScoresAfterReview } from '../actions/useScoresAfterReview';
import { InsightsFloatingActionButton } from '../details/InsightsFloatingActionButton';
import { DefinitionTab } from '../facts/DefinitionTab';
import { VintageTab } from '../facts/VintageTab';
import { ReviewsTab } from '../reviews/ReviewsTab';
import { useMoreNotes } from '../reviews/useNotes';
import { DetailsTop } from './DetailsTop';
import { MyWineTab } from './MyWineTab';
import { useBackToInsights } from './useBackToInsights';
import { useHaveBottlesLoaded } from './useHaveBottlesLoaded';
import { useTabScroll } from './useTabScroll';

const messages = defineMessages({
  myWine: { defaultMessage: 'My Wine', id: 'OXJqE5VR' },
  reviews: { defaultMessage: 'Reviews', id: 'dUxyza4P' },
  vintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' },
  definition: { defaultMessage: 'Definition', id: 'KbSPMS68' },
});

/**
 * The order must match the order of the `TabView` elements below, since the index of a title is
 * also the index of its tab.
 */
const TITLES = [messages.myWine, messages.reviews, messages.vintage, messages.definition];
/**
 * Position of the reviews in `TITLES`; it has to move along if the tabs are reordered.
 */
const REVIEWS_TAB = 1;

/** Label of the icon for screen readers. */
const SHARE_LABEL = 'share wine';

function WineInTabs({ wineId }: { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const { height: tabBarHeight } = useTabBarVisibility();
  // With reduced motion the floating button keeps only its margin from the bottom. Otherwise the
  // height of the tab bar is added, so a bar of 80 raises the button by 80.
  const isBarFloating = !useReduceMotion();
  // What remains besides `wine` describes the request and is handed to the placeholder.
  const { wine, ...fetch } = useWine({ iWine: wineId, shouldAlwaysFetch: true });
  const { shareWine } = useSharing({ wineId });
  const { onEndReached } = useMoreNotes(wineId);
  const haveBottlesLoaded = useHaveBottlesLoaded(wineId);
  useScoresAfterReview(wineId);

  // The record may still be undefined here. The hooks cannot wait for it, because React needs them
  // to run in the same order on each render, before the early return below.
  useScreenTitle(getWineTitle(wine?.Wine, wine?.Vintage));
  useSetScreenHeader({
    analyticsMeta: undefined,
    // The wine's name is shown below the header.
    title: '',
    backOverride: useBackToInsights(wineId),
    rightActions: (
      <ScreenHeaderAction
        accessibilityLabel={SHARE_LABEL}
        icon="Export"
        isTrailing
        onPress={() => void shareWine()}
        variant="icon"
      />
    ),
  });

  // The callback asks for more notes on the reviews tab only; for the other tabs it does nothing.
  const { scrollView, scrollWindow, showTab, followScroll, measureTop, measureBody } = useTabScroll(
    (tab) => tab === REVIEWS_TAB && onEndReached(),
  );
  // Holds the collapse function that the floating button passes to its `onScroll` prop. A ref lets
  // the scroll handler reach the newest function without a render, and it stays undefined until
  // the button has set it.
  const closeButtonLabel = useRef<() => void>(undefined);

  // Has to stay below the last hook. From here on `wine` is defined.
  if (!wine) return <WinePlaceholder {...fetch} />;

  // Handles presses on the header only. Swiping calls `showTab` directly, so it changes the tab
  // without sending this event.
  const pressTab = (index: number) => {
    showTab(index);
    track(EVENTS.PRESS_SECTION_TAB, {
      action: ACTIONS.PRESS,
      entity: ENTITY.SECTION_TAB,
      category: CATEGORIES.WINE_DETAILS,
      label: formatMessage(TITLES[index]!),
      screen_name: screenName,
    });
  };

  // Runs often during a scroll, so it sets no state here. The optional call covers scrolling
  // before the button has registered its function.
  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    closeButtonLabel.current?.();
    followScroll(event);
  };

  // The sticky index 1 points at `TabHeader`, the second child of the scroll view, so a child
  // added before it would make the wrong element stick. `scrollWindow` gets the visible height
  // from `onLayout` and the content view from the ref on the body, and the context offers it to
  // the components inside the tabs.
  return (
    <View style={styles.screen} testID={testWineDetailsScreen}>
      <ScrollWindowContext value={scrollWindow}>
        <Tabs>
          <ScrollView
            bounces={false}
            contentContainerStyle={{ paddingBottom: tabBarHeight }}
            onLayout={({ nativeEvent }) => scrollWindow.resize(nativeEvent.layout.height)}
            onScroll={handleScroll}
            ref={scrollView}
            scrollEventThrottle={10}
            showsVerticalScrollIndicator={false}
            stickyHeaderIndices={[1]}
            testID={testWineDetailsScrollview}
          >
            <DetailsTop onLayout={measureTop} wine={wine} />
            <TabHeader onTabPress={pressTab}>
              {TITLES.map((title, index) => (
                <TabHeaderTitle idx={index} key={index} title={formatMessage(title)} />
              ))}
            </TabHeader>
            <View onLayout={measureBody} ref={(view) => scrollWindow.setContent(view)} style={styles.body}>
              <TabBody onSwipeIndex={showTab}>
                <TabView>
                  <MyWineTab wine={wine} />
                </TabView>
                <TabView>
                  <ReviewsTab />
                </TabView>
                <TabView>
                  <VintageTab />
                </TabView>
                <TabView>
                  <DefinitionTab wine={wine} />
                </TabView>
              </TabBody>
            </View>
          </ScrollView>
        </Tabs>
      </ScrollWindowContext>
      <InsightsFloatingActionButton
        bottomPositionStyle={{ bottom: FLOATING_ACTION_BUTTON_MARGIN + (isBarFloating ? tabBarHeight : 0) }}
        isContentFullyLoaded={haveBottlesLoaded}
        iWine={wineId}
        onScroll={(collapse) => {
          closeButtonLabel.current = collapse;
        }}
      />
    </View>
  );
}

/**
 * Wrapped once at module level. Wrapping during a render would create a new component type each
 * time, and React would then remount the page and lose its state.
 */
const WineInTabsWithDialogs = withConfirmationModal(WineInTabs);

/** The page of one wine, in tabs. Only reachable by its URL: members see `WineDetailsRedesign`. */
export const WineDetails = withRouteParams({ wineId: integer }, ({ wineId }) => (
  // Resets the screen for another wine.
  <WineInTabsWithDialogs key={wineId} wineId={wineId} />
));

const getStyles = themed(({ colors }) => ({
  screen: { backgroundColor: colors.white, flex: 1, overflow: 'hidden' },
  // Keeps the end of the content above the floating button.
  body: { paddingBottom: FLOATING_ACTION_BUTTON_SIZE + FLOATING_ACTION_BUTTON_MARGIN },
}));
