import { defineMessages } from '@/utils/defineMessages';

export const footerMessages = defineMessages({ done: { id: 'JXdbo8Vn', defaultMessage: 'Done' } });
