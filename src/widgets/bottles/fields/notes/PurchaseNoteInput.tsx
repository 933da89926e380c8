import { useIntl } from 'react-intl';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testPurchaseNoteInput } from '@/constants/testIds';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from '../../form/messages';
import { NoteInput, type NoteInputProps } from './NoteInput';

const messages = defineMessages({
  placeholder: { defaultMessage: 'Order number, delivery notes, or where you bought the wine', id: 'BgJYbEOp' },
});

export function PurchaseNoteInput(props: NoteInputProps) {
  const { formatMessage } = useIntl();
  return (
    <NoteInput
      {...props}
      label={formatMessage(formMessages.purchaseNoteLabel)}
      maxLength={NOTE_LENGTHS.PURCHASE}
      placeholder={formatMessage(messages.placeholder)}
      testID={testPurchaseNoteInput}
    />
  );
}
