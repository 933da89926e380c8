import { useEffect, type RefObject } from 'react';
import { Keyboard, type View } from 'react-native';

import { setInert } from '@/platform/elements/overlay';

/**
 * Props for the view around a form's fields. Disables them while saving and closes the keyboard: the form closes on
 * success, and later changes would be lost. Pass the view as `fields` to keep the keyboard focus out, too.
 */
export function useDisabledFields(isSaving: boolean, fields?: RefObject<View | null>) {
  useEffect(() => {
    if (isSaving) Keyboard.dismiss();
    if (fields) setInert(fields.current, isSaving);
  }, [fields, isSaving]);
  // Not `collapsable`: otherwise the fields would move to another native parent, and lose the focus.
  return { collapsable: false, pointerEvents: isSaving ? 'none' : 'auto' } as const;
}
