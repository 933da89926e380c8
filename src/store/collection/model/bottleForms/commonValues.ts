import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { NO_LOCATION_LABEL } from '@/constants/locations';
import { NO_LABEL_MATCH } from '@/constants/search';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';

const NO_LOCATION = [NO_LABEL_MATCH, NO_LOCATION_LABEL];

/** A bottle without a location may have none, a blank one, or one called "none". */
export const readLocation = (location: string | null | undefined): string =>
  location?.trim() && !NO_LOCATION.includes(location) ? location : '';

const readText = (text: string | null | undefined) => text ?? '';

type TextField<Item> = { [Field in keyof Item]: Item[Field] extends string | undefined ? Field : never }[keyof Item];

/**
 * Initial value of a form for several bottles: their common text, or "Multiple". A missing text equals an empty one,
 * because older bottles have the former and newer ones the latter.
 */
export const getCommonText = <Item extends object>(bottles: readonly Item[], field: TextField<Item>): string =>
  getDefaultValueForCollection(
    bottles,
    field,
    MULTIPLE_BOTTLE_DEFAULT_VALUE,
    (field === 'location' || field === 'Location' ? readLocation : readText) as (text: unknown) => string,
  ) ?? '';
