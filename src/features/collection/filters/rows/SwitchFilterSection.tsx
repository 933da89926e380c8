import { useIntl } from 'react-intl';

import { Switch } from '@/design-system/inputs/choices/Switch';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { InertControl } from '@/platform/browser/inertControl';
import type { SwitchFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { filterMessages } from '../filterMessages';
import { useFilterValue } from '../useCellarFilter';
import { getRowStyles } from './getRowStyles';

type SwitchFilterSectionProps = { filterKey: SwitchFilterKey; scope: CollectionScope };

export function SwitchFilterSection({ filterKey, scope }: SwitchFilterSectionProps) {
  const { formatMessage } = useIntl();
  const styles = getRowStyles(useCustomTheme());
  const { filterValue, dispatchUpdate } = useFilterValue(filterKey, scope);
  const toggle = () => dispatchUpdate(!filterValue);
  return (
    <DebouncedPressable
      accessibilityHint={`toggle ${filterKey} filter option`}
      accessibilityRole="togglebutton"
      accessibilityState={{ checked: Boolean(filterValue) }}
      onPress={toggle}
      style={styles.row}
    >
      <Text style={styles.label}>{formatMessage(filterMessages[filterKey])}</Text>
      <InertControl>
        <Switch onChange={toggle} value={Boolean(filterValue)} />
      </InertControl>
    </DebouncedPressable>
  );
}
