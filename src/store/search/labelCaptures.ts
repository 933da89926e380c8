import type { ActionReducerMapBuilder } from '@reduxjs/toolkit';

import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import { NO_LABEL_MATCH } from '@/constants/search';
import { cellarScopeSearchImageThunk } from '@/store/collection/cellarThunks';

import { capturesAdapter, endFlow, type SearchState } from './searchState';
import {
  addLabelSearchMatchThunk,
  deleteLabelCaptureThunk,
  fetchSearchLabelsThunk,
  removeLabelSearchMatchThunk,
} from './searchThunks';

// The part of the search slice for the label photos that the member has searched with.

const NO_CAPTURES = { Rows: 0 };

/** Fields of a match, deleted with it. The vintage stays, because the label shows it, too. */
const MATCHED_WINE = [
  'iMap',
  'iWine',
  'Wine',
  'Producer',
  'SortProducer',
  'SortWine',
  'Type',
  'Color',
  'Category',
  'Varietal',
  'MasterVarietal',
  'DisplayVarietal',
  'Designation',
  'Vineyard',
  'Country',
  'Region',
  'SubRegion',
  'Appellation',
  'Locale',
  'ThumbnailUrl',
] as const satisfies (keyof LabelCapture)[];

export function removeCaptures({ labelCaptures }: SearchState) {
  capturesAdapter.removeAll(labelCaptures);
  labelCaptures.summary = NO_CAPTURES;
  labelCaptures.status = 'idle';
  labelCaptures.nextOffset = 0;
}

export function recordCapture(
  { labelCaptures }: SearchState,
  { iCapture, captureUrl, labelSearchTerm, summary }: LabelSearchResponse,
) {
  capturesAdapter.upsertOne(labelCaptures, {
    iCapture,
    ImageUrl: captureUrl,
    SelectedResult: labelSearchTerm ?? NO_LABEL_MATCH,
    UploadDate: new Date().toISOString(),
    labelSearchTerm: summary?.searchTerm ?? NO_LABEL_MATCH,
    vintage: summary?.vintage,
  });
}

export function reduceCaptures(builder: ActionReducerMapBuilder<SearchState>) {
  builder
    .addCase(cellarScopeSearchImageThunk.fulfilled, (state, { payload }) => recordCapture(state, payload))
    .addCase(fetchSearchLabelsThunk.pending, ({ labelCaptures }) => {
      labelCaptures.status = 'loading';
    })
    .addCase(fetchSearchLabelsThunk.rejected, ({ labelCaptures }) => {
      labelCaptures.status = 'failed';
    })
    .addCase(fetchSearchLabelsThunk.fulfilled, ({ labelCaptures, iCapture }, { payload: { page, outdated }, meta }) => {
      capturesAdapter.removeMany(
        labelCaptures,
        outdated.filter((id) => id !== iCapture),
      );
      capturesAdapter.setMany(labelCaptures, page.rows);
      labelCaptures.summary = { Rows: page.total ?? 0 };
      labelCaptures.status = 'succeeded';
      const { offset, limit, isRestart } = meta.arg;
      labelCaptures.nextOffset = Math.max(isRestart ? 0 : labelCaptures.nextOffset, offset + limit);
    })
    .addCase(addLabelSearchMatchThunk.fulfilled, (state, { payload }) => {
      if (!payload?.iCapture) return;
      const { iCapture } = payload;
      const originalSearchTerm = state.labelCaptures.entities[iCapture]?.labelSearchTerm;
      capturesAdapter.upsertOne(state.labelCaptures, { ...payload, originalSearchTerm });
      const isKnown = !!originalSearchTerm && originalSearchTerm !== NO_LABEL_MATCH;
      if (isKnown && iCapture === state.iCapture) state.query = originalSearchTerm;
    })
    .addCase(removeLabelSearchMatchThunk.fulfilled, ({ labelCaptures }, { payload: { iCapture } }) => {
      const capture = iCapture && labelCaptures.entities[iCapture];
      if (!capture) return;
      capture.SelectedResult = capture.originalSearchTerm;
      for (const field of MATCHED_WINE) delete capture[field];
    })
    .addCase(deleteLabelCaptureThunk.fulfilled, (state, { payload: iCapture }) => {
      const { labelCaptures } = state;
      capturesAdapter.removeOne(labelCaptures, iCapture);
      // All following photos have moved up by one.
      labelCaptures.nextOffset = Math.max(labelCaptures.nextOffset - 1, 0);
      if (labelCaptures.summary?.Rows) labelCaptures.summary.Rows -= 1;
      if (iCapture === state.iCapture) endFlow(state);
    });
}
