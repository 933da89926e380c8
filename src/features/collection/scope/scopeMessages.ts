import { defineMessages } from '@/utils/defineMessages';
import type { CollectionScope } from '@/store/collection/model/scopes';

const titles = defineMessages({
  cellar: { defaultMessage: 'In Cellar', id: 'g9nTE0Aw' },
  pending: { defaultMessage: 'Pending', id: 'eKEL/gUq' },
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
  purchased: { defaultMessage: 'Purchased', id: 'QsDWerDp' },
  drinkability: { defaultMessage: 'Ready to Drink', id: 'w5lgaCIr' },
});

const placeholders = defineMessages({
  cellar: { defaultMessage: 'Search My Cellar', id: 'SiCa7eI5' },
  pending: { defaultMessage: 'Search Pending Delivery', id: 'uYcc+PEH' },
  consumed: { defaultMessage: 'Search Consumed', id: 'o+JWwxgH' },
  purchased: { defaultMessage: 'Search Purchased', id: 'gaGQIRNl' },
  drinkability: { defaultMessage: 'Search Ready to Drink Report', id: '8+8So6Gj' },
});

type Texts = Readonly<Record<CollectionScope, (typeof titles)['cellar']>>;

export const scopeTitles: Texts = titles;
export const scopeSearchPlaceholders: Texts = placeholders;
