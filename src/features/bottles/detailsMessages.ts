import { defineMessages } from '@/utils/defineMessages';

/** Names of the details of a bottle, to read and to edit. */
export const detailsMessages = defineMessages({
  type: { defaultMessage: 'Type', id: '+U6ozcnv' },
  date: { defaultMessage: 'Date', id: 'P7PLVjLe' },
  consumptionNote: { defaultMessage: 'Consumption Note', id: 'Y9kYOyRt' },
  storageInformation: { defaultMessage: 'Storage Information', id: 'GbGvCewe' },
  status: { defaultMessage: 'Status', id: 'tzMNF3jW' },
  bottleSize: { defaultMessage: 'Bottle Size', id: 'kNR4KL5D' },
  bottleId: { defaultMessage: 'Bottle ID', id: 'MysTj3LQ' },
  store: { defaultMessage: 'Store', id: 'RTOlSmyZ' },
  cost: { defaultMessage: 'Cost (per bottle)', id: 'ds2mg5qQ' },
});
