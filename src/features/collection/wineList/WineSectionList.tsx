import type { ListRenderItemInfo } from '@shopify/flash-list';
import { useMemo, type ReactElement } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent, type ViewStyle } from 'react-native';

import { testCollectionWinesSectionList } from '@/constants/testIds';
import { RowList } from '@/design-system/lists/RowList';
import { usePlatformAgnosticRefresh } from '@/design-system/scaffolding/usePlatformAgnosticRefresh';
import { listStyles } from '@/design-system/text/listStyles';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { isLoadingScoped } from '@/store/collection/cellarSelectors';
import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';
import { selectCollectionViewMode } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { SectionSubHeader } from '@/widgets/wine/texts/SectionSubHeader';

import { WineMenuProvider } from '../wineMenu/WineMenuProvider';
import { CollectionsWineCard, type ViewMode } from './CollectionsWineCard';
import { getHeaderIndices, getRowKind, isHeader, isWine, needsSeparator } from './listRows';
import { SectionHeader } from './SectionHeader';
import { useScrollAnchor } from './useScrollAnchor';

/** Browsers scroll a focused element into view, but would leave it behind the sticky header. */
const SPACE_BELOW_HEADER = 40;

/** Keeps the last card from being covered by the tab bar and what floats above it. */
const SPACE_AT_END = 120;

/** Has a height, because iPhones divide by that of the sticky header, and at 0 the whole list disappears. */
const emptyHeader = <View style={{ height: 1 }} />;

function renderRow({ item: row, extraData, target }: ListRenderItemInfo<SectionListItem>) {
  if (isHeader(row)) return row ? <SectionHeader isRepeated={target === 'StickyHeader'} title={row} /> : emptyHeader;
  if (isWine(row)) return <CollectionsWineCard viewMode={extraData as ViewMode} wine={row} />;
  return <SectionSubHeader>{row.label}</SectionSubHeader>;
}

type SeparatorProps = { leadingItem: SectionListItem; trailingItem: SectionListItem };

const Separator = ({ leadingItem, trailingItem }: SeparatorProps) =>
  needsSeparator(leadingItem, trailingItem, useIsTabletLandscape()) ? (
    <View style={listStyles.cardListSeparator} />
  ) : null;

type WineSectionListProps = {
  wines: readonly SectionListItem[];
  /** Identifies the requested list. When it changes, the list scrolls to the top. */
  contents?: string;
  ListEmptyComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  onRefresh?: () => unknown;
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Called with the new offset when scroll anchoring moves the list. */
  onJump?: (contentOffset: number) => void;
  contentInsetTop?: number;
  contentInsetBottom?: number;
  scrollEventThrottle?: number;
};

export function WineSectionList({
  wines,
  contents,
  ListEmptyComponent,
  ListFooterComponent,
  onRefresh = () => undefined,
  onScroll,
  onJump,
  contentInsetTop = 0,
  contentInsetBottom = 0,
  scrollEventThrottle = 16,
}: WineSectionListProps) {
  const viewMode = useAppSelector(selectCollectionViewMode);
  const { height: tabBarHeight } = useTabBarVisibility();
  const isLoading = useAppSelector(isLoadingScoped);
  const { refreshControl } = usePlatformAgnosticRefresh({ onRefresh, isLoading: isLoading && wines.length > 0 });
  const { list, restoreAnchor, handleScroll } = useScrollAnchor({ rows: wines, contents, viewMode, onJump });
  // A new array makes the list lay out all its headers again.
  const headerIndices = useMemo(() => getHeaderIndices(wines), [wines]);

  const scrollPadding = {
    scrollPaddingBottom: tabBarHeight + contentInsetBottom,
    scrollPaddingTop: SPACE_BELOW_HEADER + contentInsetTop,
  } as ViewStyle;

  return (
    <WineMenuProvider>
      <RowList
        contentContainerStyle={{ paddingBottom: SPACE_AT_END + contentInsetBottom, paddingTop: contentInsetTop }}
        data={wines}
        extraData={viewMode}
        getItemType={getRowKind}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={ListEmptyComponent}
        ListFooterComponent={ListFooterComponent}
        maintainVisibleContentPosition={{ disabled: true }}
        onCommitLayoutEffect={restoreAnchor}
        onScroll={(event) => {
          if (handleScroll()) onScroll?.(event);
        }}
        // The list's `style` applies to the wrapper, not to the scroll view.
        overrideProps={{ style: scrollPadding }}
        ref={list}
        refreshControl={refreshControl}
        renderItem={renderRow}
        scrollEventThrottle={scrollEventThrottle}
        showsVerticalScrollIndicator={false}
        stickyHeaderIndices={headerIndices}
        testID={testCollectionWinesSectionList}
      />
    </WineMenuProvider>
  );
}
