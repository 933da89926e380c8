import { defineMessages } from '@/utils/defineMessages';

export const photoMessages = defineMessages({
  hint: { defaultMessage: 'Pinch and zoom image to crop.', id: 'rW7CgLuY' },
  save: { defaultMessage: 'Save', id: 'tD3jymzX' },
  change: { defaultMessage: 'Change', id: 'BY343C3t' },
  takenAlready: { defaultMessage: 'Your new profile photo had already been saved.', id: 'NLvOyhI3' },
  failed: {
    defaultMessage:
      'There was an error saving your image. It may be an incorrect file type. Please try selecting a different image or try again.',
    id: 'PEr+86HE',
  },
});
