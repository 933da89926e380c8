import { defineMessages } from '@/utils/defineMessages';

export const invitation = defineMessages({
  title: { defaultMessage: 'Leave a Review', id: 'g+/6VRli' },
  prompt: { defaultMessage: 'Enjoyed this wine recently? How did it taste?', id: 'CMIdkUjm' },
  add: { defaultMessage: 'Add Your Review', id: 'YdoXZ7eT' },
});
