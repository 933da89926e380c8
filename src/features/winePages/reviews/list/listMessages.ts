import { defineMessages } from '@/utils/defineMessages';

export const listMessages = defineMessages({
  failed: { defaultMessage: 'Unable to load the reviews', id: '8g3fvKbt' },
});
