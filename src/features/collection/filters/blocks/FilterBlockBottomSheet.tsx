/*
 * Opens a single filter, a list of options or a range, in a sheet of its own. The route parameters
 * are checked first; the key then gives the blocks to render, and their kind sets the height, the
 * scrolling and the padding. Header and footer aren't in the tree returned here: they are handed
 * over as options. Choices go through the store, so the footer needs no data from the blocks.
 */
import type { BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import { useNavigation } from 'expo-router';
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';

import { CATEGORIES } from '@/constants/analytics';
import { TALL_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { testCellarFiltersScreen } from '@/constants/testIds';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { cardStyles } from '@/design-system/cards/cardStyles';
import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { useGetBottomSheetFooterHeight } from '@/design-system/sheets/sheetHeights';
import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { json, oneOf } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import {
  filterConfig,
  getFilterBlocks,
  isSelectListRoute,
  type FilterConfigKey,
} from '@/store/collection/model/filters/filterConfig';
import { COLLECTION_SCOPES } from '@/store/collection/model/scopes';
import { selectBottlesStatus } from '@/store/collection/cellarSelectors';
import { useAppSelector } from '@/store/store';
import { CollectionUnavailable } from '@/widgets/collection/CollectionUnavailable';
import { useSheetOptions } from '@/navigation/sheets/useSheetOptions';

import { FilterBlockComponent } from './FilterBlockComponent';
import { FilterBlockFooter } from './FilterBlockFooter';

/** Fits a range and its switch, also with large text. */
const getRangeSheetHeight = (fontScale: number) => 290 + 80 * Math.min(fontScale, MAX_FONT_SCALE);

const analyticsMeta = { screen_name: ROUTES.FILTER_BLOCK_BOTTOM_SHEET, category: CATEGORIES.MY_WINES };

/** Between the last option and the footer. */
const SPACE_BELOW_LIST = 30;

/**
 * `filterKey` has to be a key of `filterConfig`, since the blocks are looked up with it. The
 * `label` in `blockParams` may be missing, and the header then gets no title; other fields in
 * there aren't checked.
 */
const routeParams = {
  scope: oneOf(COLLECTION_SCOPES),
  filterKey: oneOf(Object.keys(filterConfig) as FilterConfigKey[]),
  blockParams: json<{ label?: string }>(({ label }) => label === undefined || typeof label === 'string'),
};

type ScreenNavigation = { setOptions: (options: { header: () => ReactNode }) => void };

export const FilterBlockBottomSheet = withRouteParams(
  routeParams,
  function FilterBlockScreen({ scope, filterKey, blockParams: { label } }) {
    const blocks = getFilterBlocks(filterKey);
    const navigation = useNavigation<ScreenNavigation>();
    const footerHeight = useGetBottomSheetFooterHeight();
    const { fontScale } = useWindowDimensions();
    // A list gets the tall sheet and scrolls; a range gets a sheet that fits it and stays still.
    const isList = isSelectListRoute(blocks);
    // The options come from the bottles.
    const status = useAppSelector(selectBottlesStatus);

    // A layout effect runs before the paint, so the title needn't appear a frame late.
    useLayoutEffect(() => {
      navigation.setOptions({
        header: () => <BottomSheetScreenHeader analyticsMeta={analyticsMeta} showBackButton title={label} />,
      });
    }, [label, navigation]);

    // Created once, so `footerComponent` stays the same component. A new function on each render
    // would be a new type to React, and the footer would remount. The height is fixed here too: a
    // range at font scale 1 gets 290 + 80 = 370.
    const [sheetOptions] = useState(() => ({
      snapPoints: [isList ? TALL_BOTTOM_SHEET_SNAPPOINT : getRangeSheetHeight(fontScale)],
      footerComponent: (props: BottomSheetFooterProps) => <FilterBlockFooter {...props} filterKey={filterKey} />,
    }));
    useSheetOptions(sheetOptions);

    // A status other than these three leaves the sheet's content empty. The padding lets the last
    // option scroll clear of the footer.
    return (
      <KeyboardDismiss style={styles.screen}>
        <SheetScrollView scrollEnabled={isList} testID={testCellarFiltersScreen}>
          {status === 'loading' && <ActivityIndicator style={styles.spinner} />}
          {status === 'failed' && <CollectionUnavailable style={cardStyles.defaultCardPadding} />}
          {status === 'succeeded' && (
            <FilterBlockComponent
              blocks={blocks}
              scope={scope}
              style={isList && { paddingBottom: footerHeight + SPACE_BELOW_LIST }}
            />
          )}
        </SheetScrollView>
      </KeyboardDismiss>
    );
  },
);

const styles = StyleSheet.create({ screen: { flex: 1 }, spinner: { padding: 32 } });
