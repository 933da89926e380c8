import { isEqual } from 'es-toolkit/predicate/isEqual';
import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { CATEGORIES, CONTAINER_NAME, ENTITY } from '@/constants/analytics';
import { TALL_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { useGetBottomSheetFooterHeight } from '@/design-system/sheets/sheetHeights';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppSelector, type RootState } from '@/store/store';
import { selectScope, selectScopedFilters } from '@/store/collection/cellarSelectors';
import { filterConfig, isSelectList, type FilterConfigKey } from '@/store/collection/model/filters/filterConfig';
import { useSheetOptions } from '@/navigation/sheets/useSheetOptions';

import { CellarFiltersFooter } from './CellarFiltersFooter';
import { filterMessages } from './filterMessages';
import { RangeFilterSection } from './rows/RangeFilterSection';
import { SelectListFilterSection } from './rows/SelectListFilterSection';
import { SwitchFilterSection } from './rows/SwitchFilterSection';

const sheetOptions = { snapPoints: [TALL_BOTTOM_SHEET_SNAPPOINT], footerComponent: CellarFiltersFooter };

/** Keeps the previous screen's sheet height until that screen has slid away. */
const SHEET_DELAY_MS = 150;

const filterKeys = Object.keys(filterConfig) as FilterConfigKey[];

function selectAvailableFilters(state: RootState): FilterConfigKey[] {
  const filters = selectScopedFilters(state);
  return filterKeys.filter((filterKey) => Object.hasOwn(filters, filterKey));
}

export function CellarFilters() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const footerHeight = useGetBottomSheetFooterHeight();
  const scope = useAppSelector(selectScope);
  // Only the keys: this screen stays mounted behind that of a single filter. With the values, each option pressed there
  // would re-render all rows here before it shows its mark.
  const available = useAppSelector(selectAvailableFilters, isEqual);
  useSheetOptions(sheetOptions, SHEET_DELAY_MS);

  const openFilter = (filterKey: FilterConfigKey, label: string) => {
    openRoute(ROUTES.FILTER_BLOCK_BOTTOM_SHEET, {
      scope,
      filterKey,
      blockParams: JSON.stringify({ label }),
      analyticsMeta: JSON.stringify({
        category: CATEGORIES.MY_WINES,
        entity: ENTITY.SHEET,
        container_name: CONTAINER_NAME.FILTER_SHEET,
        screen_name: ROUTES.CELLAR_SCOPE,
        label,
      }),
    });
  };

  const renderFilter = (filterKey: FilterConfigKey) => {
    if (filterKey === 'includePendingDeliveries') {
      return <SwitchFilterSection key={filterKey} filterKey={filterKey} scope={scope} />;
    }
    const label = formatMessage(filterMessages[filterKey]);
    const link = { label, onPress: () => openFilter(filterKey, label) };
    return isSelectList(filterKey) ? (
      <SelectListFilterSection key={filterKey} {...link} filterKey={filterKey} scope={scope} />
    ) : (
      <RangeFilterSection
        key={filterKey}
        {...link}
        filterKey={filterKey}
        filterType={filterConfig[filterKey].filterType}
      />
    );
  };

  return (
    <SheetScrollView>
      <View style={{ marginBottom: footerHeight }}>{available.map(renderFilter)}</View>
    </SheetScrollView>
  );
}
