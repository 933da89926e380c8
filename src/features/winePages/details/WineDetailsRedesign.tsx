import { useRef, useState } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent, type ViewStyle } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { testWineDetailsScreen, testWineDetailsScrollview } from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { SCREEN_TYPE, ScreenHeader } from '@/design-system/headers/ScreenHeader';
import { ScreenHeaderAction } from '@/design-system/headers/ScreenHeaderAction';
import { ScreenHeaderTitle } from '@/design-system/headers/ScreenHeaderTitle';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { NextFrame } from '@/design-system/scaffolding/NextFrame';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useScreenTitle } from '@/navigation/currentRoute/useScreenTitle';
import { integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { getIsTabletDevice } from '@/platform/deviceType';
import { getWineTitle } from '@/widgets/wine/cards/getWineTitle';
import { WineContextCard } from '@/widgets/wine/cards/WineContextCard';
import { WinePlaceholder } from '@/widgets/wine/WinePlaceholder';

import { BottomActions } from './BottomActions';
import { FlatListWithBottomActions } from './FlatListWithBottomActions';
import { InsightsFloatingActionButton } from './InsightsFloatingActionButton';
import { useFloatingButtonPosition } from './useFloatingButtonPosition';
import type { WineDetailsCard } from './useWineDetailsCards';
import { useWineDetailsRedesign } from './useWineDetailsRedesign';

/** Labels of the icons for screen readers. */
const LABELS = { share: 'share wine', more: 'more options' };

const NO_CARDS: readonly WineDetailsCard[] = [];

/** Fills the first screen on a phone. The cards below are rendered afterwards. */
const INITIAL_CARDS = 4;

// Not a component, so that React keeps the header mounted when the page has loaded.
const renderHeaderOnly = (styles: ReturnType<typeof getStyles>) => (
  <View style={styles.screen}>
    <ScreenHeader hideBottomBar type={SCREEN_TYPE.SUB} />
    <LoadingSpinner />
  </View>
);

function WineDetails({ wineId }: { wineId: number }) {
  const styles = getStyles(useCustomTheme());
  const { bottom } = useSafeAreaInsets();
  const page = useWineDetailsRedesign(wineId);
  const { wine, contentLoading, consumeLoading } = page;
  const title = getWineTitle(wine?.Wine, wine?.Vintage);
  useScreenTitle(title);

  const [rowHeight, setRowHeight] = useState(0);
  const barHeight = rowHeight + bottom;
  const { bottomPositionStyle, followScroll, raise } = useFloatingButtonPosition(barHeight);
  const closeButtonLabel = useRef<() => void>(undefined);

  const [hasSeenLoads, setHasSeenLoads] = useState(false);
  if (contentLoading && !hasSeenLoads) setHasSeenLoads(true);

  if (page.loading) return renderHeaderOnly(styles);

  const handleScroll = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    closeButtonLabel.current?.();
    page.handleScroll(event);
    followScroll(event);
  };

  return (
    <View style={styles.screen} testID={testWineDetailsScreen}>
      <ScreenHeader
        hideBottomBar={!page.showTitleInHeader}
        rightActions={
          <>
            <ScreenHeaderAction
              accessibilityLabel={LABELS.share}
              icon="Export"
              onPress={page.handleShare}
              variant="icon"
            />
            <ScreenHeaderAction
              accessibilityLabel={LABELS.more}
              icon="DotsThreeBold"
              isTrailing
              onPress={page.openWineActionsSheet}
              variant="icon"
            />
          </>
        }
        titleComponent={
          <Animated.View style={[styles.title, page.animatedHeaderTitleStyle]}>
            <ScreenHeaderTitle numberOfLines={1} title={title} />
          </Animated.View>
        }
        type={SCREEN_TYPE.SUB}
      />
      <FlatListWithBottomActions
        actions={
          <BottomActions
            add={{ disabled: page.isNotFound, onPress: page.onAddPress }}
            consume={{ disabled: page.isNotFound, loading: consumeLoading, onPress: page.onConsumePress }}
            // The bar reappears when the keyboard focuses it, so the floating button must rise.
            onFocus={raise}
            onLayout={({ nativeEvent }) => setRowHeight(nativeEvent.layout.height)}
          />
        }
        addSafeArea
        bounces={false}
        contentContainerStyle={[
          styles.content,
          !wine && styles.container,
          { paddingBottom: barHeight + (wine ? styles.content.paddingBottom : 0) },
        ]}
        data={wine ? page.wineDetailsCards : NO_CARDS}
        initialNumToRender={INITIAL_CARDS}
        keyExtractor={({ id }) => id}
        ListEmptyComponent={<WinePlaceholder hasFetched isNotFound={page.isNotFound} retry={page.retry} />}
        ListHeaderComponent={wine || page.isNotFound || page.card.loadState ? null : <WineContextCard {...page.card} />}
        // Keeps the visible card in place when one above it grows.
        maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
        onScroll={handleScroll}
        renderItem={({ item }) => (
          // Thanks to the empty view, `gap` adds space only below cards that render something.
          <View style={styles.card}>
            {page.renderItem({ item })}
            <View />
          </View>
        )}
        showsVerticalScrollIndicator={false}
        // Keeps elements that the keyboard focuses above the bar.
        style={{ scrollPaddingBottom: barHeight } as ViewStyle}
        testID={testWineDetailsScrollview}
      />
      {!!wine?.iWine && !!rowHeight && (
        <InsightsFloatingActionButton
          bottomPositionStyle={bottomPositionStyle}
          isContentFullyLoaded={hasSeenLoads && !contentLoading}
          iWine={wine.iWine}
          onScroll={(collapse) => {
            closeButtonLabel.current = collapse;
          }}
        />
      )}
    </View>
  );
}

const WineDetailsWithDialogs = withConfirmationModal(WineDetails);

export const WineDetailsRedesign = withRouteParams({ wineId: integer }, ({ wineId }) => (
  <NextFrame until={renderHeaderOnly(getStyles(useCustomTheme()))}>
    {/* Resets the screen for another wine. */}
    <WineDetailsWithDialogs key={wineId} wineId={wineId} />
  </NextFrame>
));

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.background, flex: 1, overflow: 'hidden' },
  title: { flex: 1, flexDirection: 'row' },
  content: { paddingBottom: spacing.base, paddingTop: getIsTabletDevice() ? spacing.base : 0 },
  container: { flexGrow: 1 },
  card: { gap: spacing.smaller },
}));
