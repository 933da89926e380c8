import { defineMessages } from '@/utils/defineMessages';

export const leavingQuestion = defineMessages({
  title: { defaultMessage: 'Finish Consuming Your Bottles?', id: 'x8dDmmAP' },
  description: {
    defaultMessage: 'If you leave, then consuming this bottle will not be reflected in your collection.',
    id: 'xhI9qJOC',
  },
});
