import { createContext } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';

export type EditorRequest = {
  title?: string;
  value?: string;
  placeholder?: string;
  maxLength?: number;
  /** Receives the text when it is saved. */
  onChangeText?: (text: string) => void;
  onBlur?: (text: string) => void;
  submitLabel?: string;
  testID?: string;
  analyticsMeta?: AnalyticsMeta;
};

type EditorSheet = { openSheet: (request: EditorRequest) => void; closeSheet: () => void };

/** Opens and closes the one sheet in which long texts are edited. */
export const InputBottomSheetContext = createContext<EditorSheet>({ openSheet: () => {}, closeSheet: () => {} });

/** Whether the sheet is open. Separate, so that the fields don't re-render when it opens. */
export const IsEditorOpenContext = createContext(false);
