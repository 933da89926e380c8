import { defineMessages } from '@/utils/defineMessages';

/** The names of everyday tasks and how they go. */
export const messages = defineMessages({
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  addBottlesDescription: {
    defaultMessage: "Search to find the wine you'd like to add, then select Add Bottles to add it to your cellar.",
    id: 'PXUj2NCD',
  },
  reviewWine: { defaultMessage: 'Review Wine', id: 'SMyboiIj' },
  reviewWineDescription: {
    defaultMessage:
      "Search to find the wine you'd like to review, then select Add Review to rate and save a tasting note.",
    id: 'vPMBty/D',
  },
});
