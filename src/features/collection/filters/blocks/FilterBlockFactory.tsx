/*
 * Picks the component for a filter block by its `filterType` and passes the whole block on as
 * props, together with the scope.
 */
import type { FilterBlock } from '@/store/collection/model/filters/filterConfig';
import type { CollectionScope } from '@/store/collection/model/scopes';

import { FilterBlockNestedSelectList } from '../locations/FilterBlockNestedSelectList';
import { FilterBlockDateRange } from '../ranges/FilterBlockDateRange';
import { FilterBlockRange } from '../ranges/FilterBlockRange';
import { CheckboxToggle } from './CheckboxToggle';
import { FilterBlockSelectList } from './FilterBlockSelectList';

type FilterBlockFactoryProps = FilterBlock & { scope: CollectionScope };

/**
 * The block stays in one object so that the check of `filterType` can also narrow the props that
 * are spread.
 */
export function FilterBlockFactory(block: FilterBlockFactoryProps) {
  switch (block.filterType) {
    case 'SelectList':
      return <FilterBlockSelectList {...block} />;
    case 'NestedSelectList':
      return <FilterBlockNestedSelectList {...block} />;
    case 'BlockRange':
      return <FilterBlockRange {...block} />;
    case 'DateRange':
      return <FilterBlockDateRange {...block} />;
    case 'CheckboxToggle':
      return <CheckboxToggle {...block} />;
    // Another type renders nothing and raises no error, so a new one needs a case here.
    default:
      return null;
  }
}
