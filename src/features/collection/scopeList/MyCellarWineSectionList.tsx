import { useRef } from 'react';
import { View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

import { testCollectionScopeScreen } from '@/constants/testIds';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { useAppSelector } from '@/store/store';
import { selectScope } from '@/store/collection/cellarSelectors';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

import { WineSectionList } from '../wineList/WineSectionList';
import { MyCellarWineListHeaders } from './MyCellarWineListHeaders';
import { NoRows } from './noRows/NoRows';
import { SearchWine } from './noRows/SearchWine';
import { useRefreshScope } from './useRefreshScope';
import { useScopeSections } from './useScopeSections';

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

type MyCellarWineSectionListProps = {
  bottles: readonly CollectionWine[];
  onScroll?: (event: ScrollEvent) => void;
  onJump?: (contentOffset: number) => void;
  onScrollCallback?: (event: ScrollEvent, isScrollingDown: boolean) => void;
  contentInsetTop?: number;
  contentInsetBottom?: number;
  scrollEventThrottle?: number;
  renderHeaderComponents?: boolean;
};

export function MyCellarWineSectionList({
  bottles,
  onScroll,
  onScrollCallback,
  renderHeaderComponents = true,
  ...listProps
}: MyCellarWineSectionListProps) {
  const scope = useAppSelector(selectScope);
  const { sections, contents, isNarrowed } = useScopeSections(bottles);
  const refresh = useRefreshScope();

  const lastOffset = useRef(0);
  const handleScroll = (event: ScrollEvent) => {
    onScroll?.(event);
    const offset = event.nativeEvent.contentOffset.y;
    onScrollCallback?.(event, offset > lastOffset.current);
    lastOffset.current = offset;
  };

  const isEmpty = sections.length === 0;
  return (
    <View style={FLEX_STYLE} testID={testCollectionScopeScreen(scope)}>
      {renderHeaderComponents && <MyCellarWineListHeaders bottles={bottles} />}
      <WineSectionList
        {...listProps}
        contents={contents}
        ListEmptyComponent={<NoRows areRowsPending={bottles.length > 0} isNarrowed={isNarrowed} />}
        ListFooterComponent={isEmpty && isNarrowed ? <SearchWine /> : undefined}
        onRefresh={refresh}
        onScroll={handleScroll}
        wines={sections}
      />
    </View>
  );
}
