import { useIntl } from 'react-intl';

import { ROUTES } from '@/constants/routes';
import { testCellarFiltersButton } from '@/constants/testIds';
import { Chip } from '@/design-system/chips/Chip';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { scopedFilterCount } from '@/store/collection/cellarSelectors';

const messages = defineMessages({ filter: { defaultMessage: 'Filter', id: '9Obw6CDk' } });

export function AllFiltersChip() {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const count = useAppSelector(scopedFilterCount);
  return (
    <Chip
      accessibilityHint="open filters menu"
      count={count}
      fontWeight={count > 0 ? 'semibold' : 'regular'}
      icon={<QuorvelIcon name="Sliders" size={16} />}
      id="allFilters"
      label={formatMessage(messages.filter)}
      onPress={() => openRoute(ROUTES.CELLAR_FILTERS)}
      selected={count > 0}
      testID={testCellarFiltersButton}
    />
  );
}
