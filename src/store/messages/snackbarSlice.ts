import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';

import { generateUUID } from '@/platform/uuid';
import type { RootState } from '@/store/store';

export type SnackbarAction = {
  /** A glyph of the icon font. */
  name?: string;
  /** Shown in place of a glyph; the second action only. */
  text?: string;
  event: () => void;
  /** It has nothing to do with the member: it is offered also after they have signed out. */
  isForAnybody?: boolean;
};

export type SnackbarMessage = {
  type: 'info' | 'success' | 'error' | 'warning' | 'custom';
  /** A record without a text is never shown. */
  message: string;
  position: 'bottom' | 'top';
  /** Milliseconds. */
  timeout: number;
  action1?: SnackbarAction;
  action2?: SnackbarAction;
  /** Drawn in place of `message`. */
  CustomText?: ReactNode;
  customIconName?: string;
  /** Runs when the time is over, not when the member closes the message. */
  onTimeout: () => void;
  /** A sender's own id lets it withdraw the message by the preference `snackbarIdToDismiss`. */
  id: string;
};

const createMessage = (given: Partial<SnackbarMessage> = {}): SnackbarMessage => ({
  type: 'info',
  message: '',
  position: 'bottom',
  timeout: given.action1 || given.action2 ? 7000 : 3000,
  onTimeout: () => {},
  id: generateUUID(),
  ...given,
});

/** The message that is being handed to the snackbar host; the host keeps the queue. */
export const snackbarSlice = createSlice({
  name: 'snackbar',
  initialState: () => createMessage(),
  reducers: {
    snackbarMessage: (_, { payload }: PayloadAction<Partial<SnackbarMessage>>) => createMessage(payload),
    snackbarReset: () => createMessage(),
  },
});

export const { snackbarMessage, snackbarReset } = snackbarSlice.actions;

export const selectSnackbar = (state: RootState) => state.snackbar;
