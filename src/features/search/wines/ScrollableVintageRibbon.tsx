import { useMemo, useRef } from 'react';
import { useWindowDimensions, View, type FlatList } from 'react-native';

import type { WineSearchResult } from '@/api/records/search';
import { HorizontalScrollBlock } from '@/design-system/scaffolding/HorizontalScrollBlock';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { getIsTabletDevice } from '@/platform/deviceType';
import { sortVintages } from '@/store/search/model/sortVintages';

import { RenderVintageBadge, VintageBadge } from './VintageBadge';

/** Width of a year with the space after it, at the default text size. */
const SLOT_WIDTH = getIsTabletDevice() ? 72 : 66;

type Vintage = WineSearchResult['Vintages'][number];

type ScrollableVintageRibbonProps = {
  vintages: readonly Vintage[];
  selectedVintage?: number;
  onVintagePress: (iWine: number, vintage: number) => void;
  /** Receives the id of one of the wine's vintages. */
  onAddVintage?: (iWine: number) => void;
};

/** The vintages of a wine in one row, which scrolls to the selected one. */
export function ScrollableVintageRibbon({
  vintages,
  selectedVintage,
  onVintagePress,
  onAddVintage,
}: ScrollableVintageRibbonProps) {
  const styles = getStyles(useCustomTheme());
  const list = useRef<FlatList<Vintage>>(null);
  const { fontScale } = useWindowDimensions();
  const slot = SLOT_WIDTH * Math.min(Math.max(fontScale, 1), MAX_FONT_SCALE);
  const sorted = useMemo(() => [...vintages].sort(sortVintages), [vintages]);
  const newest = sorted[0];

  const showSelected = () => {
    const index = sorted.findIndex(({ Vintage }) => Vintage === selectedVintage);
    if (index > 0) list.current?.scrollToOffset({ animated: false, offset: index * slot });
  };

  return (
    <HorizontalScrollBlock
      data={sorted}
      getItemLayout={(_, index) => ({ index, length: slot, offset: index * slot })}
      keyExtractor={({ iWine, Vintage }) => `${iWine}-${Vintage}`}
      ListHeaderComponent={onAddVintage && newest && <VintageBadge onPress={() => onAddVintage(newest.iWine)} />}
      ListHeaderComponentStyle={styles.slot}
      onContentSizeChange={showSelected}
      ref={list}
      renderItem={({ item: { iWine, Vintage }, index }) => (
        <View style={[styles.slot, { width: slot }]}>
          <RenderVintageBadge
            isSelected={Vintage === selectedVintage}
            onPress={() => onVintagePress(iWine, Vintage)}
            testID={`vintage-${Vintage}-button-${index}`}
            vintage={Vintage}
          />
        </View>
      )}
    />
  );
}

const getStyles = themed(({ spacing }) => ({ slot: { paddingRight: spacing.base } }));
