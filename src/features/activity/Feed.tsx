import type { FlashListProps, FlashListRef } from '@shopify/flash-list';
import type { ReactElement, Ref } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { CardSeparator } from '@/design-system/cards/CardSeparator';
import { RowList } from '@/design-system/lists/RowList';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { usePlatformAgnosticRefresh } from '@/design-system/scaffolding/usePlatformAgnosticRefresh';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Spacing } from '@/design-system/theme/spacing';
import { useIsScreenFocused } from '@/navigation/currentRoute/useIsScreenFocused';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { getIsTabletDevice } from '@/platform/deviceType';

import { feedMessages } from './feedMessages';
import { useFillScreen } from './useFillScreen';

/** Distance from the end, in points, at which the list fetches more. */
const END_DISTANCE = 100;

// On phones the cards are edge to edge, and the first one touches the tabs.
const top = getIsTabletDevice() ? <CardSeparator /> : undefined;

type FeedProps<Item> = Pick<FlashListProps<Item>, 'contentContainerStyle' | 'getItemType' | 'renderItem'> & {
  ref?: Ref<FlashListRef<Item>>;
  data: Item[];
  getKey: (item: Item) => string | number | undefined;
  /** Older items are loading. */
  isLoading: boolean;
  isInitiallyLoadingOrRefetching: boolean;
  hasFailed: boolean;
  onRefresh: () => unknown;
  fetchMore?: () => void;
  ListEmptyComponent: ReactElement;
};

function FeedList<Item>({
  ref,
  data,
  getKey,
  renderItem,
  getItemType,
  isLoading,
  isInitiallyLoadingOrRefetching,
  hasFailed,
  onRefresh,
  fetchMore,
  ListEmptyComponent,
  contentContainerStyle,
}: FeedProps<Item>) {
  const { formatMessage } = useIntl();
  const { height: tabBarHeight } = useTabBarVisibility();
  const { refreshControl } = usePlatformAgnosticRefresh({ onRefresh, isLoading: isInitiallyLoadingOrRefetching });
  const isBusy = isLoading || isInitiallyLoadingOrRefetching;
  const isEmpty = !data.length;
  const { onLayout, onContentSizeChange } = useFillScreen({
    canContinue: !isBusy && !hasFailed && !isEmpty,
    isRestarting: isInitiallyLoadingOrRefetching,
    fetchMore,
  });

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement, contentSize } = nativeEvent;
    const isNearEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - END_DISTANCE;
    if (isNearEnd && !isBusy && !isEmpty) fetchMore?.();
  };

  return (
    <RowList
      contentContainerStyle={[{ paddingBottom: tabBarHeight + Spacing.large }, contentContainerStyle]}
      data={data}
      getItemType={getItemType}
      ItemSeparatorComponent={CardSeparator}
      keyExtractor={(item, index) => String(getKey(item) ?? index)}
      ListEmptyComponent={
        hasFailed ? (
          <FailedLoad onRetry={() => void onRefresh()} title={formatMessage(feedMessages.failed)} />
        ) : (
          ListEmptyComponent
        )
      }
      ListFooterComponent={
        isEmpty ? undefined : (
          <View style={[containerStyles.maxWidthContainer, styles.footer]}>
            {isLoading && <ActivityIndicator />}
            {/* At the very end, no more scrolling could trigger a retry. */}
            {hasFailed && fetchMore && (
              <FailedLoad onRetry={fetchMore} size="line" title={formatMessage(feedMessages.failed)} />
            )}
          </View>
        )
      }
      ListHeaderComponent={isEmpty ? undefined : top}
      // After a refresh, members look for newer items at the top.
      maintainVisibleContentPosition={{ disabled: true }}
      onContentSizeChange={onContentSizeChange}
      onLayout={onLayout}
      onScroll={followScroll}
      ref={ref}
      refreshControl={refreshControl}
      renderItem={renderItem}
      scrollEventThrottle={16}
      showsVerticalScrollIndicator={false}
    />
  );
}

/** The screen is prerendered, and browsers would repaint for each frame of a spinner that isn't visible. */
const Loading = () => useIsScreenFocused() && <LoadingSpinner />;

export function Feed<Item>(props: FeedProps<Item>) {
  const { data, isLoading, isInitiallyLoadingOrRefetching } = props;
  if (data.length || !(isLoading || isInitiallyLoadingOrRefetching)) return <FeedList {...props} />;
  return <Loading />;
}

const styles = StyleSheet.create({
  // High enough for either the spinner or the error, so that the end of the list doesn't move.
  footer: { justifyContent: 'center', marginTop: Spacing.large, minHeight: 56, paddingHorizontal: Spacing.large },
});
