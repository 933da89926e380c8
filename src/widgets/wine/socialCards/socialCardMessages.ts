import { defineMessages } from '@/utils/defineMessages';

export const socialCardMessages = defineMessages({
  you: { id: 'kJ5W29ok', defaultMessage: 'You' },
  replied: { id: 'NPG61N5S', defaultMessage: 'replied' },
  replyTo: { id: 'WYI5YpPX', defaultMessage: 'Reply to:' },
  purchased: { id: 'i5XuSuJd', defaultMessage: 'purchased' },
  consumed: { id: 'xS7FCorn', defaultMessage: 'consumed' },
  removed: { id: 'r/nIyIvL', defaultMessage: 'removed' },
});
