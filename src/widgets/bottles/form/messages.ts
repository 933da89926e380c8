import { defineMessages } from '@/utils/defineMessages';

export const messages = defineMessages({
  deliveryDate: { defaultMessage: 'Delivery Date', id: '0lLCQTCU' },
  delete: { defaultMessage: 'Delete', id: 'K3r6DQW7' },
  optional: { defaultMessage: 'Optional', id: 'InWqysQt' },
  leaveWarning: { defaultMessage: 'If you leave, then changes will not be applied to this bottle.', id: 'Z6DRFUb8' },
  leaveWarningTitle: { defaultMessage: 'Finish Editing Your Bottles?', id: '+9fq4haG' },
  save: { defaultMessage: 'Save', id: 'jvo0vs3n' },
  consumptionInformation: { defaultMessage: 'Consumption Information', id: 'GBhhNM1M' },
  consumptionDateLabel: { defaultMessage: 'Consumption Date', id: 'FdAe43UT' },
  consumptionTooLate: {
    defaultMessage: 'The consumption date cannot be that far in the future.',
    id: 'txBtQw+V',
  },
  consumptionNoteLabel: { defaultMessage: 'Private Consumption Note', id: 'LjRdyD61' },
  locationLabel: { defaultMessage: 'Location', id: 'rvirM238' },
  binLabel: { defaultMessage: 'Bin', id: 'rqozW/Wb' },
  bottleNoteLabel: { defaultMessage: 'Bottle Note', id: 'GbggYVkd' },
  bottleNoteCallout: {
    defaultMessage: 'Bottle Notes can be used to save bottle specific information, like “signed by winemaker”.',
    id: 'gQMBRqMr',
  },
  bottleInformation: { defaultMessage: 'Bottle Information', id: 'kx14aOwa' },
  updateSuccess: {
    defaultMessage: 'Your {bottles, plural, one {bottle has} other {bottles have}} been updated.',
    id: 'kObTm6hR',
  },
  multiple: { defaultMessage: 'Multiple', id: 'LRf6TmFG' },
  cancel: { defaultMessage: 'Cancel', id: '47FYwba+' },
  continue: { defaultMessage: 'Continue', id: 'acrOozm0' },
  notePlaceholder: { defaultMessage: 'Type here...', id: 'YddCHw/k' },
  confirmDeleteDescription: {
    defaultMessage:
      'Choosing this option will permanently delete {bottles, plural, one {this bottle record} other {these bottle records}}. This action cannot be undone. Would you like to continue?',
    id: 'IYeGXTNg',
  },
  confirmDeleteTitle: { defaultMessage: 'Delete {bottles, plural, one {Bottle} other {Bottles}}', id: 'Wb3RxAOQ' },
  deleteSuccess: {
    defaultMessage: 'You deleted {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'wErvB6Nq',
  },
  restoreError: { defaultMessage: 'There was an error restoring your consumed bottles.', id: 'qoTfrgzr' },
  confirmRestoreDescription: {
    defaultMessage:
      'Choosing this option will return the {bottles, plural, one {bottle} other {bottles}} to your cellar, removing consumption details. Would you like to continue?',
    id: 'sZqi1geg',
  },
  confirmRestoreTitle: { defaultMessage: 'Un-Drink {bottles, plural, one {Bottle} other {Bottles}}', id: 'wf01sd1k' },
  confirmPendingFromConsumedDescription: {
    defaultMessage:
      'Choosing this option will remove saved consumption information for {bottles, plural, one {this bottle} other {these bottles}}. Would you like to continue?',
    id: 'e02BhNSc',
  },
  confirmPendingFromInCellarDescription: {
    defaultMessage:
      'Choosing this option will remove cellar storage information for {bottles, plural, one {this bottle} other {these bottles}}. Would you like to continue?',
    id: 'Sk8iyBXe',
  },
  confirmPendingTitle: { defaultMessage: 'Move to Pending', id: 'Lsn4mXBa' },
  purchaseNoteCallout: {
    defaultMessage:
      'Purchase Notes can be used to record your order number or any notes specific to the purchase of this wine.',
    id: '+0e9AGub',
  },
  purchaseNoteLabel: { defaultMessage: 'Purchase Note', id: 'mF/+PXeL' },
  purchaseDateLabel: { defaultMessage: 'Purchase Date', id: 'ElGd4s2S' },
  purchaseInformation: { defaultMessage: 'Purchase Information', id: '06v1hOjm' },
});
