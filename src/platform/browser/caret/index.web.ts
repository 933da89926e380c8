import type { PutCaretAtEnd } from './types';

export const putCaretAtEnd: PutCaretAtEnd = ({ target }) => {
  const field = target as unknown as HTMLElement;
  // In number and e-mail inputs the caret can't be moved.
  if (field instanceof HTMLTextAreaElement) field.setSelectionRange(field.value.length, field.value.length);
};
