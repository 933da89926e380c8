import { defineMessages } from '@/utils/defineMessages';

export const messages = defineMessages({
  addBottles: { defaultMessage: 'Add Bottles', id: 'z86ecbeZ' },
  addBottlesDescription: {
    defaultMessage: "Search to find the wine you'd like to add, then select Add Bottles to add it to your cellar.",
    id: 'PXUj2NCD',
  },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  consumeDescription: {
    defaultMessage:
      "Search to find the wine you're drinking, then select Consume to add it to your collection history.",
    id: 'G5LCMq9G',
  },
  relocateBottles: { defaultMessage: 'Relocate Bottles', id: 'BDmZ9+WZ' },
  relocateBottlesDescription: { defaultMessage: 'Update the location of bottles in your cellar.', id: 'eWzLMqxt' },
  acceptDelivery: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  acceptDeliveryDescription: {
    defaultMessage: 'Mark bottles as delivered and update their location in your cellar.',
    id: 'KGOoZ7x4',
  },
  searchLabel: { defaultMessage: 'Label Search', id: '+EESFdnO' },
  searchLabelDescription: {
    defaultMessage:
      'Take a photo, then submit to search for wine reviews and information, or to add it to your collection.',
    id: 'EUFf3lce',
  },
  printList: { defaultMessage: 'Print Wine List', id: '31URDqGh' },
  printListDescription: {
    defaultMessage:
      'Choose the settings you would like to apply so you can print your wine list as a restaurant style menu.',
    id: 'j2r9XZxq',
  },
  saveWineDescription: {
    defaultMessage: "Search to find the wine you'd like to save, then add it to your wishlist.",
    id: 'dj4DPs7j',
  },
  reviewWine: { defaultMessage: 'Review Wine', id: 'SMyboiIj' },
  reviewWineDescription: {
    defaultMessage:
      "Search to find the wine you'd like to review, then select Add Review to rate and save a tasting note.",
    id: 'vPMBty/D',
  },
  scanBarcode: { defaultMessage: 'Scan Barcode', id: 'SFgluj19' },
  scanBarcodeDescription: {
    defaultMessage:
      'Scan a barcode label from your cellar, or search by UPC/EAN to search for wine reviews and information.',
    id: 'rIKKCjYA',
  },
  removeBottles: { defaultMessage: 'Remove Bottles', id: 'b5OijAtf' },
});
