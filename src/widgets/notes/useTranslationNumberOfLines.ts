import { useState } from 'react';

const LINES_OF_A_CUT_NOTE = 6;

type TranslatedText = { translation: string; initialTruncate?: boolean };

/** A note that was translated once stays expanded, even when its original text shows again. */
export function useTranslationNumberOfLines({ translation, initialTruncate = true }: TranslatedText) {
  const [atFirst] = useState(translation);
  const [isCut, setIsCut] = useState(initialTruncate);
  if (isCut && translation !== atFirst) setIsCut(false);
  return { numberOfLines: isCut ? LINES_OF_A_CUT_NOTE : undefined };
}
