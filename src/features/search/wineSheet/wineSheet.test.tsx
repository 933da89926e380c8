import { fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testAddVintageInput, testBottomSheetFooterButton, testSearchInput } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { BottomSheetLayout } from '@/navigation/sheets/BottomSheetLayout';
import { appStore } from '@/store/testing/appStore';

import { AddVintage } from '../vintages/AddVintage';
import { SearchWineSheet } from './SearchWineSheet';

jest.unmock('@/navigation/opening/openRoute');

const handleMapImport = jest.fn();

function Imports() {
  const { storeSearchWineSheetProps } = useNonSerializablePropsContext();
  const identify = () =>
    router.push(
      `/searchWineSheet?propsStoreId=${storeSearchWineSheetProps({ wineName: 'Quill &#233;', handleMapImport })}`,
    );
  return <Button label="Identify" onPress={identify} />;
}

const screens = {
  _layout: () => <BottomSheetLayout initialRouteName="imports" />,
  imports: Imports,
  searchWineSheet: SearchWineSheet,
  addVintage: AddVintage,
};

const found = { iMasterFamily: 1, Wine: 'Quill Cellars', Vintages: [{ iWine: 5, Vintage: 2015 }] };

let responses: Record<string, MockResponse>;
let requests: SentRequest[];

async function open() {
  const app = await openScreens(screens, appStore, '/imports');
  await press('Identify');
  return app;
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  responses = {
    'post /search/wine/grouped': { body: { Results: [found], Summary: { Count: 1 } } },
    'post /wines/5/vintage': { body: { iWine: 9 } },
  };
  requests = mockApi(({ request }) => ({ status: 200, body: [{ label: 'Quill Cellars' }], ...responses[request] }));
});

it('suggests wines for the text of the import, and searches only on demand', async () => {
  await open();
  expect(screen.getByTestId(testSearchInput)).toHaveDisplayValue('Quill é');
  expect(requests.map(({ request }) => request)).not.toContain('post /search/wine/grouped');
  await press('Quill Cellars');
  expect(screen.getByText('2015')).toBeOnTheScreen();
  await press(screen.getByLabelText('clear search'));
  expect(screen.getByText('Identify Wine')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByTestId(testSearchInput), 'q');
  expect(screen.queryByText('No results')).toBeNull();
});

it('maps the import to a chosen vintage and closes', async () => {
  const app = await open();
  await press('Quill Cellars');
  await press('2015');
  expect(handleMapImport.mock.calls).toEqual([[5]]);
  expect(app.getPathname()).toBe('/imports');
});

it('maps the import to an added vintage, which closes both sheets', async () => {
  const app = await open();
  await press('Quill Cellars');
  await press('Vintage');
  expect(app.getPathname()).toBe('/addVintage');
  fireEvent.changeText(screen.getByTestId(testAddVintageInput), '2023');
  await press(screen.getByTestId(testBottomSheetFooterButton));
  expect(handleMapImport.mock.calls).toEqual([[9]]);
  expect(app.getPathname()).toBe('/imports');
});

it('offers a retry when the search fails', async () => {
  responses = { 'post /search/wine/grouped': {} };
  requests = mockApi(({ request }) => (request === 'post /search/wine/grouped' ? {} : { status: 200, body: [] }));
  await open();
  fireEvent(screen.getByTestId(testSearchInput), 'submitEditing', { nativeEvent: { text: 'Quill' } });
  await flushTimers();
  await press('Try Again');
  expect(requests.filter(({ request }) => request === 'post /search/wine/grouped')).toHaveLength(2);
});
