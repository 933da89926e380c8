import { defineMessages } from '@/utils/defineMessages';

export const ratingMessages = defineMessages({
  noRating: { id: 'qIRBSKog', defaultMessage: 'NR' },
  submit: { id: 'J9W9A0qu', defaultMessage: 'Submit' },
  avoid: { id: 'gdPjTcoT', defaultMessage: 'Avoid' },
  belowAverage: { id: 'gPOophk9', defaultMessage: 'Below/Average' },
  good: { id: '3orBS9Fj', defaultMessage: 'Good' },
  veryGood: { id: 'qbzk8wO1', defaultMessage: 'Very Good' },
  excellent: { id: 'QVvkVj0W', defaultMessage: 'Excellent' },
  outstanding: { id: 's1eNqoTG', defaultMessage: 'Outstanding' },
  extraordinary: { id: 'h+Y/1606', defaultMessage: 'Extraordinary' },
});
