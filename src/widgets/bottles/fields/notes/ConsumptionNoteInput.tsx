import { useIntl } from 'react-intl';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testConsumptionNoteInput } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../../form/messages';
import { NoteInput, type NoteInputProps } from './NoteInput';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Who you shared it with, where you were, or a special occasion', id: 'mChWEP+Y' },
});

export function ConsumptionNoteInput(props: NoteInputProps) {
  const { formatMessage } = useIntl();
  return (
    <NoteInput
      {...props}
      label={formatMessage(formMessages.consumptionNoteLabel)}
      maxLength={NOTE_LENGTHS.CONSUMPTION}
      placeholder={formatMessage(messages.placeholder)}
      testID={testConsumptionNoteInput}
    />
  );
}
