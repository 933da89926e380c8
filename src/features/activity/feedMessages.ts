import { defineMessages } from '@/utils/defineMessages';

export const feedMessages = defineMessages({ failed: { defaultMessage: 'Error fetching activities', id: 'tZqB325U' } });
