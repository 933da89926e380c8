import { defineMessages } from '@/utils/defineMessages';

export const detailsMessages = defineMessages({
  type: { defaultMessage: 'Type', id: '+U6ozcnv' },
  date: { defaultMessage: 'Date', id: 'P7PLVjLe' },
  consumptionNote: { defaultMessage: 'Consumption Note', id: 'Y9kYOyRt' },
  storageInformation: { defaultMessage: 'Storage Information', id: 'GbGvCewe' },
  statusLabel: { defaultMessage: 'Status', id: 'tzMNF3jW' },
  bottleSizeLabel: { defaultMessage: 'Bottle Size', id: 'kNR4KL5D' },
  bottleIdLabel: { defaultMessage: 'Bottle ID', id: 'MysTj3LQ' },
  storeLabel: { defaultMessage: 'Store', id: 'RTOlSmyZ' },
  costLabel: { defaultMessage: 'Cost (per bottle)', id: 'ds2mg5qQ' },
});
