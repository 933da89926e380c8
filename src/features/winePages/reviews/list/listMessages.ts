import { defineMessages } from '@/utils/defineMessages';

export const listMessages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Reviews', id: 'JMINoyaZ' },
});
