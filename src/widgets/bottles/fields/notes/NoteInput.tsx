import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { MultilineTextInput } from '@/design-system/editor/MultilineTextInput';

import { messages } from '../../form/messages';

export type NoteInputProps = {
  /** "Multiple" if the form's bottles differ. */
  value?: string;
  startValue?: string;
  /** Receives the whole text once the member saves it. */
  onChange?: (note: string) => void;
  onBlur?: () => void;
  error?: { message?: string };
  disabled?: boolean;
};

type Texts = Required<
  Pick<ComponentProps<typeof MultilineTextInput>, 'label' | 'maxLength' | 'placeholder' | 'testID'>
>;

export function NoteInput({ value, startValue, onChange, ...rest }: NoteInputProps & Texts) {
  const { formatMessage } = useIntl();
  const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  // Clearing the text restores "Multiple", so that each bottle keeps its own note.
  const empty = startValue === MULTIPLE_BOTTLE_DEFAULT_VALUE ? startValue : '';
  return (
    <MultilineTextInput
      {...rest}
      onChangeText={(note) => onChange?.(note.trim() || empty)}
      optional
      summary={isMixed ? formatMessage(messages.multiple) : undefined}
      value={isMixed ? '' : value}
    />
  );
}
