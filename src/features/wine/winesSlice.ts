import { createEntityAdapter, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { WineReview } from '@/api/records/note';
import type { WineRecord, WineVintage } from '@/api/records/wine';
import type { NotesSortBy } from '@/constants/notes';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';

const winesAdapter = createEntityAdapter({ selectId: ({ iWine }: WineRecord) => iWine });
const vintagesAdapter = createEntityAdapter({
  selectId: ({ iWine }: { iWine: number; data: WineVintage[] }) => iWine,
});
const notesAdapter = createEntityAdapter({ selectId: ({ iNote }: WineReview) => iNote });

type NoteFilters = { scope: 'all' | 'my' | 'community' | 'pro'; sortBy: NotesSortBy };

const initialState = {
  wine: winesAdapter.getInitialState(),
  vintages: vintagesAdapter.getInitialState(),
  myNotes: notesAdapter.getInitialState(),
  allNotes: notesAdapter.getInitialState(),
  fetchStatus: { wine: 'idle', myNotes: 'idle', allNotes: 'idle', vintages: 'idle' } as Record<
    'wine' | 'myNotes' | 'allNotes' | 'vintages',
    Status
  >,
  filters: { notes: { scope: 'all', sortBy: 'recentFirst' } as NoteFilters },
};

export const wineSlice = createSlice({
  name: 'wines',
  initialState,
  reducers: {
    /** One order serves all scopes; `scope` tells where the member chose it. */
    setNoteSortBy(state, { payload }: PayloadAction<{ scope: 'community' | 'my'; value: NotesSortBy }>) {
      state.filters.notes.sortBy = payload.value;
    },
  },
});

export const { setNoteSortBy } = wineSlice.actions;

export const selectSortNotesBy = (state: RootState) => state.wines.filters.notes.sortBy;
export const selectWineById = (state: RootState, iWine: number) => state.wines.wine.entities[iWine];
