import { useMemo, type ReactNode } from 'react';

import { CoveredPart } from '@/platform/elements/overlay';
import { useOnSignOut } from '@/store/session/useOnSignOut';

import { useOneSheet } from '../sheets/choices/useOneSheet';
import { InputBottomSheetContext, IsEditorOpenContext, type EditorRequest } from './InputBottomSheetContext';
import { MultilineInputSheet } from './MultilineInputSheet';

/** Hosts the one sheet in which all long texts of the app are edited. */
export function MultilineTextInputSheetProvider({ children }: { children: ReactNode }) {
  const { sheet, open, close, forget } = useOneSheet<EditorRequest>();
  // The form that would receive the text is unmounted by then.
  useOnSignOut(forget);
  const editor = useMemo(() => ({ openSheet: open, closeSheet: () => close() }), [close, open]);
  const isOpen = !!sheet && !sheet.leaving;
  return (
    <InputBottomSheetContext.Provider value={editor}>
      <IsEditorOpenContext value={isOpen}>
        <CoveredPart isCovered={isOpen}>{children}</CoveredPart>
      </IsEditorOpenContext>
      {sheet && (
        <MultilineInputSheet
          {...sheet.request}
          key={sheet.contentKey}
          close={() => close(sheet.contentKey)}
          leaving={sheet.leaving}
          onExited={forget}
        />
      )}
    </InputBottomSheetContext.Provider>
  );
}
