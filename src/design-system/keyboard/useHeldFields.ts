import { useEffect } from 'react';
import { Keyboard } from 'react-native';

/**
 * For the view around the fields of a form. While they are being saved it takes no presses, nor does the field that had the
 * focus take letters: the form closes on success, and what was changed meanwhile would be lost.
 */
export function useHeldFields(isSaving: boolean) {
  useEffect(() => {
    if (isSaving) Keyboard.dismiss();
  }, [isSaving]);
  return { pointerEvents: isSaving ? 'none' : 'auto' } as const;
}
