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

/** Browsers scroll what the keyboard focuses into the list's frame, of which the section's header covers the top. */
const SPACE_BELOW_HEADER = 40;

/** Keeps the last card clear of the tab bar and of what floats above it. */
const SPACE_AT_END = 120;

function renderRow({ item: row, extraData, target }: ListRenderItemInfo<SectionListItem>) {
  if (isHeader(row)) return row ? <SectionHeader isRepeated={target === 'StickyHeader'} title={row} /> : null;
  if (isWine(row)) return <CollectionsWineCard viewMode={extraData as ViewMode} wine={row} />;
  return row.label ? <SectionSubHeader>{row.label}</SectionSubHeader> : null;
}

type SeparatorProps = { leadingItem: SectionListItem; trailingItem: SectionListItem };

const Separator = ({ leadingItem, trailingItem }: SeparatorProps) =>
  needsSeparator(leadingItem, trailingItem, useIsTabletLandscape()) ? (
    <View style={listStyles.cardListSeparator} />
  ) : null;

type WineSectionListProps = {
  wines: readonly SectionListItem[];
  /** Stands for the list that the member has asked for: when it changes, the list starts at its top again. */
  contents?: string;
  ListEmptyComponent?: ReactElement;
  ListFooterComponent?: ReactElement;
  onRefresh?: () => unknown;
  /** The member has scrolled. */
  onScroll?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** The list has moved by itself, to keep in sight what the member reads. */
  onJump?: (contentOffset: number) => void;
  contentInsetTop?: number;
  contentInsetBottom?: number;
  scrollEventThrottle?: number;
};

/** The sections of a collection scope. */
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
  // The list lays all its headers out anew when it gets another array.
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
        // The list's own style is that of the box around what scrolls.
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
