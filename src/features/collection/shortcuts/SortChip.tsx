import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { Chip } from '@/design-system/chips/Chip';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { useGetBottomSheetFooterHeight } from '@/design-system/sheets/sheetHeights';
import { useSelectSheet } from '@/design-system/sheets/choices/useSelectSheet';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { setOrderBy } from '@/store/collection/cellarSlice';
import { isDefaultSortDirectionAndOrderBy } from '@/store/collection/model/scopeDefaults';
import { getSortOptionsForScope, type CollectionSortKey } from '@/store/collection/model/scopes';

import { CellarSortFooter } from './CellarSortFooter';
import { sortByOptionMessages } from './sortByOptionMessages';
import { SORT_ICONS, SortDirection } from './SortDirection';
import { SortKeyList } from './SortKeyList';
import { useScopeSort } from './useScopeSort';

const messages = defineMessages({
  sort: { defaultMessage: 'Sort', id: '25oM9QYc' },
  sortBy: { defaultMessage: 'Sort by', id: 'hDI+JMUh' },
});

const DIRECTION_LABELS = { asc: 'ascending', desc: 'descending' } as const;

export function SortChip({ style }: { style?: StyleProp<ViewStyle> }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const path = useAppPathName();
  const footerHeight = useGetBottomSheetFooterHeight();
  const { scope, sortKey, direction } = useScopeSort();
  const isChanged = !isDefaultSortDirectionAndOrderBy(scope, sortKey, direction);
  const label = formatMessage(messages.sort);
  const orderLabel = [label, formatMessage(sortByOptionMessages[sortKey]), DIRECTION_LABELS[direction]].join(' ');

  const sortBy = (key: CollectionSortKey) => {
    track(EVENTS.COMPLETE_SORT, {
      category: CATEGORIES.MY_WINES,
      action: ACTIONS.SORT,
      entity: ENTITY.SORT,
      screen_name: path,
      sortBy: key,
    });
    dispatch(setOrderBy({ [scope]: key }));
  };

  const { open } = useSelectSheet<CollectionSortKey>({
    title: formatMessage(messages.sortBy),
    headerRightContent: () => <SortDirection />,
    options: getSortOptionsForScope({ scope }).map((key) => ({
      label: formatMessage(sortByOptionMessages[key]),
      value: key,
    })),
    selectedValue: sortKey,
    ListComponent: SortKeyList,
    onSelect: ({ value }) => value && sortBy(value),
    closeSheet: false,
    footerComponent: CellarSortFooter,
    customContainerStyle: { paddingBottom: footerHeight },
  });

  return (
    <Chip
      accessibilityHint="open sort menu"
      accessibilityLabel={orderLabel}
      fontWeight={isChanged ? 'semibold' : 'regular'}
      icon={<QuorvelIcon name={SORT_ICONS[direction]} size={16} />}
      id="sort"
      label={label}
      onPress={open}
      selected={isChanged}
      style={style}
    />
  );
}
