import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { ReactNode } from 'react';

import { generateUUID } from '@/platform/uuid';
import type { RootState } from '@/store/store';

export type SnackbarAction = {
  /** Name of an icon. */
  name?: string;
  /** Screen reader label of the icon. Without an icon, `action2` shows it as a text button. */
  text?: string;
  event: () => void;
  /** Not tied to the member: still offered after a sign-out. */
  isForAnybody?: boolean;
};

export type SnackbarMessage = {
  type: 'info' | 'success' | 'error' | 'warning' | 'custom';
  /** Messages without a text are never shown. */
  message: string;
  position: 'bottom' | 'top';
  /** Milliseconds. */
  timeout: number;
  action1?: SnackbarAction;
  action2?: SnackbarAction;
  /** Rendered instead of `message`. */
  CustomText?: ReactNode;
  customIconName?: string;
  /** Runs after the timeout, not when the member closes the message. */
  onTimeout: () => void;
  /** With its own id, a sender can dismiss the message through the preference `snackbarIdToDismiss`. */
  id: string;
};

const createMessage = (overrides: Partial<SnackbarMessage> = {}): SnackbarMessage => ({
  type: 'info',
  message: '',
  position: 'bottom',
  timeout: overrides.action1 || overrides.action2 ? 7000 : 3000,
  onTimeout: () => {},
  id: generateUUID(),
  ...overrides,
});

/** Hands the latest message to the snackbar host, which keeps the queue. */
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
