/*
 * Puts a clear button and a results button at the bottom of the filter sheet. Clearing dispatches
 * `resetScopedFilters`, and the count on the results button then follows the store. A press on the
 * results button is reported to analytics first; `FilterFooterButtons` does the navigation itself.
 */
import type { BottomSheetFooterProps } from '@gorhom/bottom-sheet';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { BottomSheetFooter } from '@/design-system/sheets/footers/BottomSheetFooter';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { resetScopedFilters } from '@/store/collection/cellarSlice';

import { FilterFooterButtons } from './FilterFooterButtons';

const messages = defineMessages({ clearAll: { defaultMessage: 'Clear All', id: 'cqlObT8t' } });

export function CellarFiltersFooter(props: BottomSheetFooterProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();

  // `label` is the translated text on the button, such as "See 3 Results", so the event carries
  // the count and varies with the language.
  const sendEvent = (label: string) =>
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.PRESS,
      screen_name: ROUTES.CELLAR_FILTERS,
      entity: ENTITY.PRIMARY_ACTION,
      label,
    });

  return (
    <BottomSheetFooter {...props}>
      <FilterFooterButtons
        clearLabel={formatMessage(messages.clearAll)}
        onClear={() => dispatch(resetScopedFilters())}
        onSeeResults={sendEvent}
      />
    </BottomSheetFooter>
  );
}
