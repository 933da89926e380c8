import { createContext } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';

/** A text to edit, and what is to become of it. */
export type EditorRequest = {
  title?: string;
  value?: string;
  placeholder?: string;
  maxLength?: number;
  /** Receives the saved text. */
  onChangeText?: (text: string) => void;
  /** Runs whenever the input loses the focus. */
  onBlur?: (text: string) => void;
  submitLabel?: string;
  testID?: string;
  analyticsMeta?: AnalyticsMeta;
};

type EditorSheet = { openSheet: (request: EditorRequest) => void; closeSheet: () => void };

/** Reaches the one sheet in which long texts are written. */
export const InputBottomSheetContext = createContext<EditorSheet>({ openSheet: () => {}, closeSheet: () => {} });
