/*
 * Puts the clear and results buttons under a single filter. Clearing resets that filter and the
 * switches that belong to it; the sheet stays open, and the count on the results button follows
 * the store. The results button sends its event before `FilterFooterButtons` navigates.
 */
import type { BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import { StyleSheet } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { KeyboardAwareBottomSheetFooter } from '@/design-system/sheets/footers/KeyboardAwareBottomSheetFooter';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { resetFilterValue, setResetToDefault } from '@/store/collection/cellarSlice';
import { additionalFilterKeys, getIsCompoundFilter } from '@/store/collection/model/filters/activeFilters';
import { getFilterConfig, type FilterConfigKey } from '@/store/collection/model/filters/filterConfig';

import { FilterFooterButtons } from '../FilterFooterButtons';

const messages = defineMessages({ clear: { defaultMessage: 'Clear', id: '/GCoTAAj' } });

type FilterBlockFooterProps = BottomSheetFooterProps & { filterKey: FilterConfigKey };

/**
 * The remaining props belong to the sheet's footer and go on as one object; `filterKey` is kept
 * out of it.
 */
export function FilterBlockFooter({ filterKey, ...footerProps }: FilterBlockFooterProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();

  const clear = () => {
    // Only for numeric ranges, whose inputs clear this flag again. Other filters would leave it set.
    if (getFilterConfig(filterKey).filterType === 'BlockRange') dispatch(setResetToDefault(true));
    // The switches of a compound filter have keys of their own, so they are reset by name. Other
    // filters have none.
    const switches = getIsCompoundFilter(filterKey) ? additionalFilterKeys[filterKey] : [];
    // One action per key: a filter with one switch takes two, the filter itself last.
    for (const key of [...switches, filterKey]) dispatch(resetFilterValue(key));
  };

  // Takes no label, unlike its counterpart in `CellarFiltersFooter`: the text passed by
  // `FilterFooterButtons` is dropped.
  const sendEvent = () =>
    track(EVENTS.PRESS_CONFIRM_AND_CLOSE_FILTERS, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: ROUTES.FILTER_BLOCK_BOTTOM_SHEET,
      entity: ENTITY.PRIMARY_ACTION,
    });

  return (
    <KeyboardAwareBottomSheetFooter bottomsheetFooterProps={footerProps}>
      <FlexRow style={styles.row}>
        <FilterFooterButtons clearLabel={formatMessage(messages.clear)} onClear={clear} onSeeResults={sendEvent} />
      </FlexRow>
    </KeyboardAwareBottomSheetFooter>
  );
}

const styles = StyleSheet.create({ row: { justifyContent: 'space-between' } });
