import { useIntl } from 'react-intl';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testBottleNoteInput } from '@/constants/testIds';

import { messages } from '../../form/messages';
import { NoteInput, type NoteInputProps } from './NoteInput';

export function BottleNoteInput(props: NoteInputProps) {
  const { formatMessage } = useIntl();
  return (
    <NoteInput
      {...props}
      label={formatMessage(messages.bottleNoteLabel)}
      maxLength={NOTE_LENGTHS.BOTTLE}
      placeholder={formatMessage(messages.notePlaceholder)}
      testID={testBottleNoteInput}
    />
  );
}
