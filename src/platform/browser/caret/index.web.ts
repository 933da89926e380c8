import type { PutCaretAtEnd } from './types';

export const putCaretAtEnd: PutCaretAtEnd = ({ target }) => {
  const field = target as unknown as HTMLElement;
  // Inputs for numbers and addresses of mail have no caret that can be moved.
  if (field instanceof HTMLTextAreaElement) field.setSelectionRange(field.value.length, field.value.length);
};
