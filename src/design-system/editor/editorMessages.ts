import { defineMessages } from '@/utils/defineMessages';

export const editorMessages = defineMessages({ save: { id: 'jvo0vs3n', defaultMessage: 'Save' } });
