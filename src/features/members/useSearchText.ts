import { debounce } from 'es-toolkit/function/debounce';
import { useEffect, useState } from 'react';

const SEARCH_DELAY_MS = 500;

/** The search text, debounced. */
export function useSearchText(initialText = '') {
  const [text, setText] = useState(initialText);
  const [changeText] = useState(() => debounce(setText, SEARCH_DELAY_MS));
  useEffect(() => changeText.cancel, [changeText]);
  return { text, changeText };
}
