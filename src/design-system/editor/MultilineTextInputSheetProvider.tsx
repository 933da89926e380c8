import { useMemo, type ReactNode } from 'react';

import { CoveredPart } from '@/platform/elements/coveringLayer';
import { useOnSignOut } from '@/store/session/useOnSignOut';

import { useOneSheet } from '../sheets/choices/useOneSheet';
import { InputBottomSheetContext, type EditorRequest } from './InputBottomSheetContext';
import { MultilineInputSheet } from './MultilineInputSheet';

/** Holds the sheet in which the long texts of the whole app are written. */
export function MultilineTextInputSheetProvider({ children }: { children: ReactNode }) {
  const { sheet, open, close, forget } = useOneSheet<EditorRequest>();
  // The form below it is gone then, and with it whoever would take the text.
  useOnSignOut(forget);
  const editor = useMemo(() => ({ openSheet: open, closeSheet: () => close() }), [close, open]);
  return (
    <InputBottomSheetContext.Provider value={editor}>
      <CoveredPart isCovered={!!sheet && !sheet.leaving}>{children}</CoveredPart>
      {sheet && (
        <MultilineInputSheet
          {...sheet.request}
          key={sheet.contentKey}
          close={() => close(sheet.contentKey)}
          leaving={sheet.leaving}
          onGone={forget}
        />
      )}
    </InputBottomSheetContext.Provider>
  );
}
