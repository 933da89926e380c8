import { defineMessages } from '@/utils/defineMessages';

export const photoMessages = defineMessages({
  hint: { defaultMessage: 'Pinch and zoom image to crop.', id: 'jN6o0jje' },
  save: { defaultMessage: 'Save', id: 'jvo0vs3n' },
  change: { defaultMessage: 'Change', id: 'BY343C3t' },
  takenAlready: { defaultMessage: 'Your new profile photo had already been saved.', id: 'NLvOyhI3' },
  failed: {
    defaultMessage:
      'There was an error saving your image. It may be an incorrect file type. Please try selecting a different image or try again.',
    id: 'PEr+86HE',
  },
});
