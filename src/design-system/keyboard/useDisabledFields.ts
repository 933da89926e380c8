import { useEffect, type RefObject } from 'react';
import { Keyboard, type View } from 'react-native';

import { setInert } from '@/platform/elements/coveringLayer';

/**
 * For the view around the fields of a form. While they are being saved it takes no presses, nor does the field that had the
 * focus take letters: the form closes on success, and what was changed meanwhile would be lost. Given the view, the keyboard
 * can't get back into it either.
 */
export function useDisabledFields(isSaving: boolean, fields?: RefObject<View | null>) {
  useEffect(() => {
    if (isSaving) Keyboard.dismiss();
    if (fields) setInert(fields.current, isSaving);
  }, [fields, isSaving]);
  return { pointerEvents: isSaving ? 'none' : 'auto' } as const;
}
