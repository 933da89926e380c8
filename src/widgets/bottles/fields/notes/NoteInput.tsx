import type { ComponentProps } from 'react';

import { MultilineTextInput } from '@/design-system/editor/MultilineTextInput';

/** What the fields for a note take from their form. */
export type NoteInputProps = {
  value?: string;
  /** Receives the whole text once the member saves it. */
  onChange?: (note: string) => void;
  onBlur?: () => void;
  error?: { message?: string };
  disabled?: boolean;
};

type Texts = Required<
  Pick<ComponentProps<typeof MultilineTextInput>, 'label' | 'maxLength' | 'placeholder' | 'testID'>
>;

export const NoteInput = ({ onChange, ...rest }: NoteInputProps & Texts) => (
  <MultilineTextInput {...rest} onChangeText={onChange} optional />
);
