import { defineMessages } from '@/utils/defineMessages';

export const bottleListMessages = defineMessages({
  inStock: { id: 'x+t1JfrV', defaultMessage: 'In Stock' },
  pending: { id: 'eKEL/gUq', defaultMessage: 'Pending' },
  consumed: { id: 'hXTHFlcq', defaultMessage: 'Consumed' },
  inMyCellar: { id: '+4ISIg6C', defaultMessage: 'In My Cellar' },
  bottle: { id: 'Y43J9Xzg', defaultMessage: 'Bottle' },
  purchased: { id: 'QsDWerDp', defaultMessage: 'Purchased' },
  acceptDelivery: { id: 'oOH9hFD0', defaultMessage: 'Accept Delivery' },
  relocate: { id: 'KkgD15ZF', defaultMessage: 'Relocate' },
});
