import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { NO_LOCATION_LABEL } from '@/constants/locations';
import { NO_LABEL_MATCH } from '@/constants/search';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';

const NO_LOCATION = [NO_LABEL_MATCH, NO_LOCATION_LABEL];

/** A bottle that lies nowhere in particular has no location, a blank one, or one called "none". */
export const readLocation = (location: string | null | undefined): string =>
  location?.trim() && !NO_LOCATION.includes(location) ? location : '';

const readText = (text: string | null | undefined) => text ?? '';

type TextField<Item> = { [Field in keyof Item]: Item[Field] extends string | undefined ? Field : never }[keyof Item];

/**
 * What a form of several bottles starts with: the text that they have in common, or "Multiple". Newer bottles hold an
 * empty text where older ones hold nothing.
 */
export const getCommonText = <Item extends object>(bottles: readonly Item[], field: TextField<Item>): string =>
  getDefaultValueForCollection(
    bottles,
    field,
    MULTIPLE_BOTTLE_DEFAULT_VALUE,
    (field === 'location' || field === 'Location' ? readLocation : readText) as (text: unknown) => string,
  ) ?? '';
