import { randomUUID } from 'node:crypto';
import { z } from 'zod';

import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import { NO_LABEL_MATCH } from '@/constants/search';

import { labelThumbnailUrl, labelUrl } from '../responses/pictures';
import { categoryOf, familyOf, findWine, sortForm, wineIdentity } from '../responses/wineIdentity';
import { familyRecord, searchSummary } from '../responses/wineSearch';
import { LABEL_RESULTS } from '../data/captures';
import { id, page, paging, wineParams, type Resource, type Viewer } from '../http/api';
import { malformed, uploadedPicture } from '../http/bodies';
import { recordId } from '../http/fields';
import { orNotFound, HttpError } from '../http/httpErrors';
import type { Capture, StoredLabel } from '../store/records';

const match = z.strictObject({ iWine: recordId, iCapture: recordId });

/** Label photos: those that members search with, and the label images of wines. */
export const labelCaptures: Resource = (api, { store, switches }) => {
  const findOwn = ({ iUser }: Viewer, iCapture: number) => {
    const capture = store.captures.get(iCapture);
    return orNotFound(capture?.iUser === iUser ? capture : undefined, 'There is no such label search.');
  };

  function captureRecord(viewer: Viewer, { iCapture, iWine, photo, ...capture }: Capture): LabelCapture {
    const { UploadDate, SelectedResult } = capture;
    const record = { iCapture, ImageUrl: labelUrl(viewer, photo), UploadDate, SelectedResult };
    if (iWine === undefined) return record;
    const wine = findWine(store, iWine);
    const family = familyOf(store, wine);
    return {
      ...record,
      ...wineIdentity(store, wine),
      iMap: iCapture,
      Category: categoryOf(family),
      SortWine: sortForm(family.Wine),
      SortProducer: sortForm(family.Producer ?? ''),
      DisplayVarietal: family.Varietal,
      ThumbnailUrl: labelThumbnailUrl(viewer, photo),
    };
  }

  const addLabel = (iWine: number, label: StoredLabel) => {
    const wine = findWine(store, iWine);
    store.wines.put({ ...wine, labels: [label, ...wine.labels.filter(({ LabelId }) => LabelId !== label.LabelId)] });
  };

  const removeLabel = (iWine: number, labelId: number) => {
    const wine = findWine(store, iWine);
    store.wines.put({ ...wine, labels: wine.labels.filter(({ LabelId }) => LabelId !== labelId) });
  };

  const savePhoto = async (body: unknown, field: string) => {
    const photo = randomUUID();
    store.uploads.put({ path: `labels/${photo}`, ...(await uploadedPicture(body, field)) });
    return photo;
  };

  /** Photos aren't analysed: each search returns the next of `LABEL_RESULTS`. */
  api.post('/images/wine/search', async ({ viewer, body }): Promise<LabelSearchResponse> => {
    if (!(body instanceof FormData) || body.get('groupByWine') !== 'true') {
      throw malformed('A photo search sends "groupByWine" with "true".');
    }
    const photo = await savePhoto(body, 'image');
    const { text, families } = LABEL_RESULTS[switches.nextLabelResult] ?? { families: [] };
    switches.nextLabelResult = (switches.nextLabelResult + 1) % LABEL_RESULTS.length;
    const { iCapture } = store.captures.put({
      iCapture: store.captures.nextKey(),
      iUser: viewer.iUser,
      photo,
      UploadDate: store.clock.now().toISOString(),
      SelectedResult: text ?? NO_LABEL_MATCH,
    });
    const data = families.map((family) => familyRecord(viewer, orNotFound(store.families.get(family))));
    return {
      iCapture,
      captureUrl: labelUrl(viewer, photo),
      labelSearchTerm: text,
      summary: searchSummary(data, text),
      data,
    };
  });

  api.get(
    '/my/activity/labelsearches',
    { schema: { querystring: z.object({ ...paging, limit: paging.limit.default(10) }) } },
    async ({ viewer, query }) => {
      const captures = store.captures
        .where('iUser', viewer.iUser)
        .sort((one, other) => (one.UploadDate < other.UploadDate ? 1 : -1));
      const mapped = captures.filter(({ iWine }) => iWine !== undefined).length;
      const bytes = captures.map(({ photo }) => store.uploads.get(`labels/${photo}`)?.data.length ?? 0);
      return {
        Results: page(captures, query).map((capture) => captureRecord(viewer, capture)),
        Summary: {
          Rows: captures.length,
          Captures: captures.length,
          Mapped: mapped,
          Unmapped: captures.length - mapped,
          Bytes: bytes.reduce((sum, size) => sum + size, 0),
        },
      };
    },
  );

  api.delete(
    '/images/wine/search/:iCapture',
    { schema: { params: z.strictObject({ iCapture: id }) } },
    async ({ viewer, params }) => {
      store.captures.remove(findOwn(viewer, params.iCapture).iCapture);
      return {};
    },
  );

  api.post(
    '/images/wine/add-label-search-match',
    { schema: { body: match } },
    async ({ viewer, body: { iWine, iCapture } }): Promise<LabelCapture> => {
      const capture = findOwn(viewer, iCapture);
      const { Vintage } = findWine(store, iWine);
      if (capture.iWine !== undefined) removeLabel(capture.iWine, iCapture);
      addLabel(iWine, { LabelId: iCapture, FileName: capture.photo, iUploadUser: viewer.iUser, Vintage });
      return captureRecord(viewer, store.captures.put({ ...capture, iWine }));
    },
  );

  api.post(
    '/images/wine/remove-label-search-map',
    { schema: { body: match } },
    async ({ viewer, body: { iWine, iCapture } }) => {
      const capture = findOwn(viewer, iCapture);
      removeLabel(iWine, iCapture);
      store.captures.put({ ...capture, iWine: undefined });
      return { iCapture };
    },
  );

  api.post('/images/wine/:iWine/labels', { schema: { params: wineParams } }, async ({ viewer, params, body }) => {
    const { iWine, labels, Vintage } = findWine(store, params.iWine);
    const FileName = await savePhoto(body, 'szLabel');
    const iLabel = Math.max(iWine * 10, ...labels.map(({ LabelId }) => LabelId)) + 1;
    addLabel(iWine, { LabelId: iLabel, FileName, iUploadUser: viewer.iUser, Vintage });
    return { data: { FileName, iLabel, iWine } };
  });

  api.delete(
    '/images/wine/:iWine/labels/:LabelId',
    { schema: { params: wineParams.extend({ LabelId: id }) } },
    async ({ viewer, params: { iWine, LabelId } }) => {
      const label = findWine(store, iWine).labels.find((one) => one.LabelId === LabelId);
      if (orNotFound(label, 'There is no such label.').iUploadUser !== viewer.iUser) {
        throw new HttpError(403, { error: 'forbidden' });
      }
      removeLabel(iWine, LabelId);
      return {};
    },
  );
};
