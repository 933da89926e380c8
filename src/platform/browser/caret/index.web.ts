import type { PutCaretAtEnd } from './types';

export const putCaretAtEnd: PutCaretAtEnd = ({ target }) => {
  const field = target as unknown as HTMLElement;
  // In number and e-mail inputs the caret can't be moved.
  if (!(field instanceof HTMLTextAreaElement)) return;
  // Fields also get the focus when the browser's window does: the caret is then where the member left it.
  if (!field.selectionEnd) field.setSelectionRange(field.value.length, field.value.length);
};
