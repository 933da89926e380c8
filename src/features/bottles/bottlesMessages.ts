import { defineMessages } from '@/utils/defineMessages';

export const bottlesMessages = defineMessages({
  edit: { defaultMessage: 'Edit', id: 'wEQDC6Wv' },
  acceptDelivery: { defaultMessage: 'Accept Delivery', id: 'oOH9hFD0' },
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  relocate: { defaultMessage: 'Relocate', id: 'KkgD15ZF' },
  undrink: { defaultMessage: 'Un-Drink', id: 'lbmHGLpw' },
  restoreError: { defaultMessage: 'There was an error restoring your bottles.', id: 'gDqCQhwx' },
});
