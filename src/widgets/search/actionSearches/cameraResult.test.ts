import type { GroupedWineSearchResponse } from '@/api/records/search';
import { connectToService } from '@/api/testing/connectToService';
import { readRouteParams } from '@/navigation/routeParams/readRouteParams';
import { startSlices } from '@/store/testing/startSlices';
import { wineSlice } from '@/store/wines/winesSlice';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { cameraResultParams, describeLabelPhoto, describeScannedCode, describeScannedWine } from './cameraResult';

const WINE = 112015;
const family = {
  iMasterFamily: 5,
  Wine: 'Quill & Son',
  Vintages: [7, 8].map((iWine) => ({ iWine, Vintage: 2000 + iWine })),
};
const response: GroupedWineSearchResponse = { Results: [family], Summary: { Count: 1, searchTerm: '077' } };

const receive = (sent: Record<string, string>) => readRouteParams(cameraResultParams, sent);

it('passes on a scanned bottle with its wine, but without the private note', async () => {
  await connectToService();
  const wine = await startSlices({ wines: wineSlice.reducer }).dispatch(fetchWineByIdThunk(WINE)).unwrap();
  const sent = describeScannedWine({ ...wine!, MyPrivateNote: 'secret' }, 10001);
  expect(JSON.stringify(sent)).not.toContain('secret');

  const { params, errors } = receive(sent);
  expect(errors).toEqual([]);
  expect(params).toMatchObject({
    initialSearchMethod: 'upc',
    initialSearch: wine!.Wine,
    identifiedVintage: '2015',
    upcSearchiWines: [WINE],
    iBottle: 10001,
  });
  expect(params.initialSearchResults?.Results[0]?.Vintages).toContainEqual({ iWine: WINE, Vintage: 2015 });
});

it('passes on the results of a code, with a new key for each scan, and those of a label', () => {
  const code = receive(describeScannedCode('077', response)).params;
  expect(code).toMatchObject({ initialSearch: '077', upcSearchiWines: [7, 8], initialSearchResults: response });
  expect(receive(describeScannedCode('077', response)).params.key).not.toBe(code.key);
  expect(receive(describeScannedCode('077', { ...response, Results: [] })).params.upcSearchiWines).toEqual([]);

  const summary = { Count: 1, searchTerm: 'Quill 2007', vintage: 2007 };
  const label = receive(describeLabelPhoto({ iCapture: 3, captureUrl: '', summary, data: [family] }));
  expect(label).toMatchObject({
    errors: [],
    params: {
      key: '3',
      iCapture: 3,
      initialSearchMethod: 'label',
      initialSearch: 'Quill 2007',
      identifiedVintage: '2007',
    },
  });
  const nonVintage = { Count: 1, searchTerm: 'Quill 1001', vintage: 1001 };
  expect(
    receive(describeLabelPhoto({ iCapture: 4, captureUrl: '', summary: nonVintage, data: [family] })).params,
  ).toMatchObject({ initialSearch: 'Quill', identifiedVintage: '1001' });
  expect(receive(describeLabelPhoto({ iCapture: 3, captureUrl: '', summary: { Count: 0 }, data: [] }))).toMatchObject({
    errors: [],
    params: { initialSearch: undefined, initialSearchResults: { Results: [] } },
  });
});
