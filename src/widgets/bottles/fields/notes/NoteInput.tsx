import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { MultilineTextInput } from '@/design-system/editor/MultilineTextInput';

import { messages } from '../../form/messages';

/** What the fields for a note take from their form. */
export type NoteInputProps = {
  /** "Multiple" where the bottles of the form differ. */
  value?: string;
  /** What the form began with. */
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
  // A text that is taken back leaves each bottle its own note.
  const empty = startValue === MULTIPLE_BOTTLE_DEFAULT_VALUE ? startValue : '';
  return (
    <MultilineTextInput
      {...rest}
      onChangeText={(note) => onChange?.(note || empty)}
      optional
      summary={isMixed ? formatMessage(messages.multiple) : undefined}
      value={isMixed ? '' : value}
    />
  );
}
