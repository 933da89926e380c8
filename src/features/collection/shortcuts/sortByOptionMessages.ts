import { defineMessages } from '@/utils/defineMessages';
import type { CollectionSortKey } from '@/store/collection/model/scopes';

const messages = defineMessages({
  all: { defaultMessage: 'Wine Name', id: 'GxS1927L' },
  location: { defaultMessage: 'Location & Bin', id: 'o90KJaFn' },
  size: { defaultMessage: 'Size', id: 'agOXPD4v' },
  quantity: { defaultMessage: 'Quantity', id: 'qVGRIEwv' },
  personalScore: { defaultMessage: 'Personal Score', id: 'jv1O/tlP' },
  communityScore: { defaultMessage: 'Community Score', id: 'unOTSyfc' },
  drinkability: { defaultMessage: 'Drinkability Score', id: 'WGcEfGAI' },
  beginConsume: { defaultMessage: 'Drinking Window (Start)', id: 'a7A/vp54' },
  endConsume: { defaultMessage: 'Drinking Window (End)', id: 'e/7+xR7c' },
  variety: { defaultMessage: 'Type & Variety', id: 'NkQ//jGT' },
  vintage: { defaultMessage: 'Vintage', id: '0hWrM1Ct' },
  producer: { defaultMessage: 'Producer', id: 'SmAakwYr' },
  region: { defaultMessage: 'Region & Sub Region', id: 'QH6x8iJ2' },
  price: { defaultMessage: 'Price', id: 'b1zuN9KT' },
  value: { defaultMessage: 'Value', id: 'GufXy52F' },
  store: { defaultMessage: 'Store', id: 'RTOlSmyZ' },
  purchaseDate: { defaultMessage: 'Purchase Date', id: 'ElGd4s2S' },
  deliveryDate: { defaultMessage: 'Delivery Date', id: '0lLCQTCU' },
  consumedDate: { defaultMessage: 'Consumed Date', id: 'bi1for2S' },
});

export const sortByOptionMessages: Readonly<Record<CollectionSortKey, (typeof messages)['all']>> = messages;
