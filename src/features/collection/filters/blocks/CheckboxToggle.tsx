/*
 * Shows one switch filter as a checkbox with its label beside it. `filterKey` selects the stored
 * value, the default label and the test ID, so a single key ties them together. A press is tracked
 * and then written straight to the filters; the tick is drawn from the filter's value, not from
 * state kept here.
 */
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, EVENTS } from '@/constants/analytics';
import { Checkbox } from '@/design-system/forms/Checkbox';
import { FlexRow } from '@/design-system/scaffolding/FlexRow';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { SwitchFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { filterMessages } from '../filterMessages';
import { useFilterValue } from '../useCellarFilter';

type CheckboxToggleProps = {
  scope: CollectionScope;
  filterKey: SwitchFilterKey;
  childParams?: { label?: string };
};

export function CheckboxToggle({ scope, filterKey, childParams }: CheckboxToggleProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const styles = getStyles(useCustomTheme());
  const { filterValue, dispatchUpdate } = useFilterValue(filterKey, scope);
  // A label from the block wins. With `??`, an empty one counts as given, and only a missing one
  // falls back to the filter's name.
  const label = childParams?.label ?? formatMessage(filterMessages[filterKey]);

  // Runs for an untick too; the event doesn't say which of the two it was.
  const change = (isTicked: boolean) => {
    track(EVENTS.PRESS_FILTER_CHECKBOX, {
      category: CATEGORIES.SEARCH,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      component_name: 'CheckboxToggle',
      label,
    });
    dispatchUpdate(isTicked);
  };

  return (
    <FlexRow style={styles.row}>
      <Checkbox accessibilityLabel={label} checked={filterValue} onChange={change} testID={filterKey} />
      <Text style={styles.label}>{label}</Text>
    </FlexRow>
  );
}

const getStyles = themed(({ spacing }) => ({ row: { gap: spacing.base }, label: { flexShrink: 1 } }));
