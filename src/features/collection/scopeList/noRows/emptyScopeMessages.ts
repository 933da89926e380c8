import { defineMessages } from '@/utils/defineMessages';
import type { CollectionScope } from '@/store/collection/model/scopes';

const titles = defineMessages({
  cellar: { defaultMessage: "There aren't any wines in your cellar", id: 'CtLQS/5T' },
  pending: { defaultMessage: "You don't have any pending deliveries", id: 'elEOy16w' },
  consumed: { defaultMessage: 'Had any great wines lately?', id: 'Uc7pw1/6' },
  purchased: { defaultMessage: 'Bought any great wines lately?', id: '6nfzesc+' },
  drinkability: { defaultMessage: 'Learn which wines to drink next', id: 'BlMrUTc4' },
});

const descriptions = defineMessages({
  cellar: { defaultMessage: 'Add bottles to see all of the wines you have stored in your cellar.', id: '7BR0EBZG' },
  pending: {
    defaultMessage: 'Add bottles to track the wines you have purchased but not yet received.',
    id: '/emIMHRw',
  },
  consumed: {
    defaultMessage: "Add bottles to remember all the wines you've enjoyed from your collection.",
    id: 'ne/C8edf',
  },
  purchased: {
    defaultMessage: "Add bottles to build a ledger of all the wines you've purchased for your collection.",
    id: 'EhND3b1+',
  },
  drinkability: {
    defaultMessage:
      'Add bottles to get recommendations on the next wine to drink based on drinking window and inventory quantity.',
    id: 'Scm5CRXW',
  },
});

type Texts = Readonly<Record<CollectionScope, (typeof titles)['cellar']>>;

export const emptyScopeTitles: Texts = titles;
export const emptyScopeDescriptions: Texts = descriptions;
