import { View } from 'react-native';
import { useIntl } from 'react-intl';

import { testFilterLinkItem } from '@/constants/testIds';
import { ScrollWindowContext } from '@/design-system/lists/longRows/scrollWindow';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { selectFilterStateByFilterKey } from '@/store/collection/cellarSelectors';
import { filterConfig } from '@/store/collection/model/filters/filterConfig';
import type { ListFilterKey } from '@/store/collection/model/filters/scopeFilters';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { FilterBlockSelectList } from '../blocks/FilterBlockSelectList';
import { FilterLinkItem } from './FilterLinkItem';

const messages = defineMessages({ selected: { defaultMessage: '{selectedCount} Selected', id: 'jHYPztdY' } });

const chosenOnly = { selectedTextWeight: 'regular', containerHeightMinNumberOfOptions: 1 } as const;

type SelectListFilterSectionProps = {
  filterKey: ListFilterKey;
  scope: CollectionScope;
  label: string;
  onPress: () => void;
};

/** Lists the selected values below the filter. Pressing one removes it. */
export function SelectListFilterSection({ filterKey, scope, label, onPress }: SelectListFilterSectionProps) {
  const { formatMessage } = useIntl();
  const styles = getStyles(useCustomTheme());
  const selectedCount = useAppSelector((state) => selectFilterStateByFilterKey(state, filterKey))?.length ?? 0;
  return (
    <View>
      <FilterLinkItem
        badgeText={selectedCount ? formatMessage(messages.selected, { selectedCount }) : ''}
        label={label}
        onPress={onPress}
        testID={testFilterLinkItem(filterKey)}
      />
      {selectedCount > 0 && filterConfig[filterKey].filterType === 'SelectList' && (
        <View style={styles.chosen}>
          {/* Renders all rows: their position, which virtualized lists rely on, depends on the filters above. */}
          <ScrollWindowContext value={undefined}>
            <FilterBlockSelectList childParams={chosenOnly} filterKey={filterKey} scope={scope} showSelected />
          </ScrollWindowContext>
        </View>
      )}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({ chosen: { marginLeft: 32, marginRight: spacing.large } }));
