import type { PutCaretAtEnd } from './types';

const visited = new WeakSet<HTMLElement>();

export const putCaretAtEnd: PutCaretAtEnd = ({ target }) => {
  const field = target as unknown as HTMLElement;
  // In number and e-mail inputs the caret can't be moved. Later it is where the member has put it: fields also get the
  // focus when the browser's window does, and Firefox moves the caret to a click before it reports the focus.
  if (!(field instanceof HTMLTextAreaElement) || visited.has(field)) return;
  visited.add(field);
  field.setSelectionRange(field.value.length, field.value.length);
};
