import type { LabelCapture, LabelSearchResponse } from '@/api/records/labelCapture';
import type { GroupedWineSearchResponse } from '@/api/records/search';
import type { Wine } from '@/api/records/wine';

import { PHOTO, signIn, startService, upload, type Client } from './testing/signIn';

const { service } = startService();
let client: Client;

beforeAll(async () => {
  client = await signIn(service);
});

test.each([
  ['saint emilion', undefined, [12], undefined],
  ['CHATEAU corbinelle 1999', undefined, [12], 1999],
  ['tiravel nv', undefined, [13], 1001],
  ['1994', undefined, [17], 1994],
  ['corbinelle riesling', undefined, [], undefined],
  // Matches the beginnings of words only: "Niederösterreich" contains "ros" too.
  ['ros', undefined, [19], undefined],
  ['pellam & ro', undefined, [18], undefined],
  // Its name has HTML entities.
  ['chateau or', undefined, [112], undefined],
  // A single word: "d" and "or" would also find the Dundee Hills of Oregon.
  ['d’or', undefined, [112], undefined],
  ['Château d’Or', 'exact', [112], undefined],
  ['Maison Tiravel Brut Réserve', 'exact', [13], undefined],
  ['tiravel', 'exact', [], undefined],
  ['200000112015', 'upc', [11], undefined],
  // The code was reported as wrong for its wine.
  ['0299999112015', 'upc', [], undefined],
])('finds the wines of "%s" (%s)', async (term, method, families, vintage) => {
  const { Results, Summary } = await client.post<GroupedWineSearchResponse>('/search/wine/grouped', { term, method });
  expect(Results.map(({ iMasterFamily }) => iMasterFamily)).toEqual(families);
  expect(Summary).toMatchObject({ Count: families.length, searchTerm: term });
  expect(Summary.vintage).toBe(vintage);
});

const searchPhoto = () =>
  client.post<LabelSearchResponse>(
    '/images/wine/search',
    upload([
      ['image', PHOTO],
      ['groupByWine', 'true'],
    ]),
  );

test('stores a label photo as a search, and adds it to the wine that it is matched to', async () => {
  const found = await searchPhoto();
  expect(found).toMatchObject({ labelSearchTerm: 'Brackenfold Estate 2015', summary: { Count: 1, vintage: 2015 } });

  const { iCapture, captureUrl } = found;
  const newest = async () => (await client.get<{ Results: LabelCapture[] }>('/my/activity/labelsearches')).Results[0];
  expect(await newest()).toMatchObject({ iCapture, ImageUrl: captureUrl, SelectedResult: 'Brackenfold Estate 2015' });
  expect(await newest()).not.toHaveProperty('iMap');

  const match = { iWine: 112015, iCapture };
  expect(await client.post<LabelCapture>('/images/wine/add-label-search-match', match)).toMatchObject({
    iWine: 112015,
  });
  expect(await newest()).toHaveProperty('iMap');
  const firstLabel = async () => (await client.get<Wine>('/wines/112015')).LabelImages?.[0];
  expect(await firstLabel()).toMatchObject({ LabelId: iCapture, ImageUrl: captureUrl });
  expect((await service.inject(new URL(captureUrl).pathname)).rawPayload).toEqual(PHOTO);

  await client.post('/images/wine/remove-label-search-map', match);
  expect((await firstLabel())?.LabelId).not.toBe(iCapture);

  await client.remove(`/images/wine/search/${iCapture}`);
  expect((await newest())?.iCapture).not.toBe(iCapture);
});

test('returns no search term for a photo without text', async () => {
  await service.inject({ method: 'POST', url: '/standin/label', payload: { result: 3 } });
  const found = await searchPhoto();
  expect(found).not.toHaveProperty('labelSearchTerm');
  expect(found.summary).toEqual({ Count: 0, SearchEngine: expect.any(Object) });
});
