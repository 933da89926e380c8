import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { RootState } from '@/store/store';

/** A form, and the id of its wine, note or member, or the ids of its bottles. */
export type DraftTarget = {
  form:
    | 'newNote'
    | 'editedNote'
    | 'comment'
    | 'privateNote'
    | 'consumptionNote'
    | 'profile'
    | 'report'
    | 'account'
    | 'displaySettings'
    | 'privacySettings'
    | 'betaFeatures'
    | 'newBottles'
    | 'consumption'
    | 'editedBottles'
    | 'consumedBottles'
    | 'value'
    | 'drinkingWindow';
  id: number | string;
};

const keyOf = ({ form, id }: DraftTarget) => `${form} ${id}`;

/** Unsaved input of forms: the service can end a session while the member is typing. */
export const draftsSlice = createSlice({
  name: 'drafts',
  initialState: {} as Record<string, unknown>,
  reducers: {
    saveDraft(state, { payload }: PayloadAction<DraftTarget & { draft: unknown }>) {
      state[keyOf(payload)] = payload.draft;
    },
    discardDraft(state, { payload }: PayloadAction<DraftTarget>) {
      delete state[keyOf(payload)];
    },
  },
});

export const { saveDraft, discardDraft } = draftsSlice.actions;

export const selectDraft = ({ drafts }: RootState, target: DraftTarget) => drafts[keyOf(target)];
