/*
 * Holds the texts of the filters as message descriptors in three tables, looked up by filter key
 * or range label. Components pass an entry to `formatMessage`, which searches the translations by
 * `id` and uses `defaultMessage` if there is none. An `id` therefore has to stay unique and
 * unchanged, while a key only has to match its type.
 */
import type { MessageDescriptor } from 'react-intl';

import { defineMessages } from '@/utils/defineMessages';
import type { FilterConfigKey, RangeLabelKey } from '@/store/collection/model/filters/filterConfig';
import type { ListFilterKey, SwitchFilterKey } from '@/store/collection/model/filters/scopeFilters';

/**
 * Requires an entry for each key of the union, so a filter key without a text fails to compile
 * instead of passing undefined to `formatMessage`.
 */
type Messages<Key extends string> = Record<Key, MessageDescriptor>;

/**
 * Names of the filters and their switches, used for checkbox labels and as a fallback for search
 * fields. The `id` can't be worked out from the key: `includeNV` has `includeNVFilterLabel`, but
 * `includeMissingPrice` has its bare key. The two "Non-Rated wines" entries have separate ids, so
 * they can be translated apart.
 */
export const filterMessages: Messages<FilterConfigKey | SwitchFilterKey> = defineMessages({
  price: { id: 'priceFilterLabel', defaultMessage: 'Price' },
  producer: { id: 'producerFilterLabel', defaultMessage: 'Producer' },
  locationBin: { id: 'locationBinFilterLabel', defaultMessage: 'Location & Bin' },
  bottleSize: { id: 'bottleSizeFilterLabel', defaultMessage: 'Size' },
  communityScore: { id: 'communityScoreFilterLabel', defaultMessage: 'Community Score' },
  consumedDate: { id: 'consumedDateFilterLabel', defaultMessage: 'Consumption Date' },
  drinkDates: { id: 'drinkDatesFilterLabel', defaultMessage: 'Drinking Window' },
  drinkability: { id: 'drinkabilityFilterLabel', defaultMessage: 'Drinkability Score' },
  vintage: { id: 'vintageFilterLabel', defaultMessage: 'Vintage' },
  type: { id: 'typeFilterLabel', defaultMessage: 'Type & Color' },
  store: { id: 'storeFilterLabel', defaultMessage: 'Store' },
  variety: { id: 'varietyFilterLabel', defaultMessage: 'Variety' },
  region: { id: 'regionFilterLabel', defaultMessage: 'Region' },
  country: { id: 'countryFilterLabel', defaultMessage: 'Country' },
  subRegion: { id: 'subRegionFilterLabel', defaultMessage: 'Sub Region' },
  appellation: { id: 'appellationFilterLabel', defaultMessage: 'Appellation' },
  includeNV: { id: 'includeNVFilterLabel', defaultMessage: 'Include Non-vintage (NV)' },
  includeMissingPrice: { id: 'includeMissingPrice', defaultMessage: 'Missing Price' },
  includeMissingValue: { id: 'includeMissingValue', defaultMessage: 'Missing Value' },
  includeNonRated: { id: 'includeNonRated', defaultMessage: 'Non-Rated wines' },
  quantity: { id: 'quantityLable', defaultMessage: 'Quantity' },
  purchaseDate: { id: 'purchaseDateFilterLabel', defaultMessage: 'Purchase Date' },
  deliveryDate: { id: 'deliveryDateFilterLabel', defaultMessage: 'Delivery Date' },
  value: { id: 'valueFilterLabel', defaultMessage: 'Value' },
  includePendingDeliveries: { id: 'includePendingDeliveries', defaultMessage: 'Pending Deliveries' },
  personalScore: { id: 'personalScoreFilterLabel', defaultMessage: 'Personal Score' },
  includeNonPersonalRated: { id: 'includeNonPersonalRated', defaultMessage: 'Non-Rated wines' },
});

/** Labels of the two inputs of a range. */
export const filterLabelMessages: Messages<RangeLabelKey> = defineMessages({
  startDate: { defaultMessage: 'Start Date', id: 'QirE3Mv6' },
  endDate: { defaultMessage: 'End Date', id: 'T4GOiXL7' },
  startYear: { defaultMessage: 'Start Year', id: 'ORkWQi5K' },
  endYear: { defaultMessage: 'End Year', id: 'skuDvCLM' },
  minimum: { defaultMessage: 'Minimum', id: 'Amt/8bnG' },
  maximum: { defaultMessage: 'Maximum', id: 'BCzmdv6h' },
});

/**
 * Partial, because a list filter may go without a placeholder; a lookup can give undefined, and
 * the caller has to handle it. `FilterBlockSelectList` then takes its search label from
 * `filterMessages`. The texts are whole phrases, not built from those names: `bottleSize` is
 * "Size" there and "Bottle Size" here.
 */
export const inputPlaceholderMessages: Partial<Messages<ListFilterKey>> = defineMessages({
  locationBin: { id: 'locationFilterPlaceholder', defaultMessage: 'Search by Location & Bin' },
  bottleSize: { id: 'bottleSizeFilterPlaceholder', defaultMessage: 'Search by Bottle Size' },
  type: { id: 'typeFilterPlaceholder', defaultMessage: 'Search by Type & Color' },
  store: { id: 'storeFilterPlaceholder', defaultMessage: 'Search by Store' },
  variety: { id: 'varietyFilterPlaceholder', defaultMessage: 'Search by Variety' },
  region: { id: 'regionFilterPlaceholder', defaultMessage: 'Search by Region' },
  country: { id: 'countryFilterPlaceholder', defaultMessage: 'Search by Country' },
  subRegion: { id: 'subRegionFilterPlaceholder', defaultMessage: 'Search by Sub Region' },
  appellation: { id: 'appellationFilterPlaceholder', defaultMessage: 'Search by Appellation' },
});
