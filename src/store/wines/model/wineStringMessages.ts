import { defineMessages } from '@/utils/defineMessages';

export const wineStringMessages = defineMessages({
  quantityAndSizes: {
    id: 'LQS57Dyp',
    defaultMessage: '{count, plural, =0 {0 Bottles} =1 {1 Bottle ({size})} other {# Bottles ({size})}}',
  },
  quantityStateAndSizes: {
    id: '38sMpPQf',
    defaultMessage:
      '{count, plural, =0 {0 Bottles {state}} =1 {1 Bottle {state} ({size})} other {# Bottles {state} ({size})}}',
  },
  price: { id: 'b1zuN9KT', defaultMessage: 'Price' },
  value: { id: 'GufXy52F', defaultMessage: 'Value' },
  revenue: { id: '8WKgF6+a', defaultMessage: 'Revenue' },
  purchase: { id: 'ztA0KkE8', defaultMessage: 'Purchased {date}' },
  purchasedDelivered: { id: 'UrjcQfNE', defaultMessage: 'Purchased {date} (Due {delivered})' },
  // The keys are the short names of the consumption types.
  Drank: { id: 'GLOCwqfz', defaultMessage: 'Drank {date}' },
  Sold: { id: 'UUszh3iv', defaultMessage: 'Sold {date}' },
  Missing: { id: 'hcKGTwWZ', defaultMessage: 'Missing {date}' },
  Dropped: { id: '3JaRf29K', defaultMessage: 'Dropped {date}' },
  Cooking: { id: 'jMsq+Jm1', defaultMessage: 'Cooked with {date}' },
  Gifted: { id: 'stBEx5FA', defaultMessage: 'Gifted {date}' },
  Spoiled: { id: 'qIaNW8+H', defaultMessage: 'Spoiled {date}' },
  Donated: { id: 'a0IvsWk5', defaultMessage: 'Donated {date}' },
  Returned: { id: '65TO/yNi', defaultMessage: 'Returned {date}' },
  numberOfReviews: {
    id: 'j2+4OTwl',
    defaultMessage: '{noteCount, number, ::compact-short} {noteCount, plural, one {Review} other {Reviews}}',
  },
});
