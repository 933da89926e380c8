import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi } from '@/api/testing/mockApi';
import { Button } from '@/design-system/buttons/Button';
import { renderWith } from '@/design-system/testing/renderWith';
import { useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { openRoute } from '@/navigation/testing/openRoute';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { searchSlice } from '@/store/search/searchSlice';
import { appStore } from '@/store/testing/appStore';
import { wineSlice } from '@/store/wines/winesSlice';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

import { BottleVintageInput } from './BottleVintageInput';

const mockGoBack = jest.fn();
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => mockGoBack }));

/** Fake of the sheet in which the member picks a vintage. */
function Sheet() {
  const { claimAddVintageProps } = useNonSerializablePropsContext();
  const pick = () => claimAddVintageProps(openRoute.mock.lastCall?.[1]?.propsId)?.onSubmit?.({ iWine: 6 });
  return <Button label="2016" onPress={pick} />;
}

async function renderInput(Vintage: unknown, props: React.ComponentProps<typeof BottleVintageInput>) {
  mockApi(() => (Vintage ? { status: 200, body: { iWine: 5, Vintage } } : { status: 404 }));
  jest.spyOn(console, 'warn').mockImplementation();
  renderWith(
    { wines: wineSlice.reducer, mycellar: cellarSlice.reducer, search: searchSlice.reducer },
    <>
      <BottleVintageInput {...props} />
      <Sheet />
    </>,
  );
  await act(async () => {});
  return screen.getByLabelText('Vintage selection');
}

it.each([
  [2015, 5, '2015'],
  [1001, 5, 'N.V.'],
  ['NV', 5, 'N.V.'],
  [undefined, 5, 'Select vintage'],
  [2015, undefined, 'Select vintage'],
])('shows the vintage %s of wine %s as "%s"', async (vintage, iWine, text) => {
  expect(await renderInput(vintage, { value: iWine ? { iWine } : undefined })).toHaveAccessibleName(
    'Vintage selection',
  );
  expect(screen.getByText(text, { includeHiddenElements: true })).toBeOnTheScreen();
});

it('refetches a cached wine unless shouldAlwaysFetch is off', async () => {
  const request = jest.fn(() => ({ status: 200, body: { iWine: 5, Vintage: 2015 } }));
  mockApi(request);
  await appStore.dispatch(fetchWineByIdThunk(5));
  renderWith(appStore, <BottleVintageInput shouldAlwaysFetch={false} value={{ iWine: 5 }} />);
  await act(async () => {});
  expect(request).toHaveBeenCalledTimes(1);
  renderWith(appStore, <BottleVintageInput value={{ iWine: 5 }} />);
  await act(async () => {});
  expect(request).toHaveBeenCalledTimes(2);
});

it('reports the vintage picked in the sheet, and closes the sheet before onVintageSelected', async () => {
  const order: unknown[] = [];
  mockGoBack.mockImplementation(() => order.push('back'));
  const field = await renderInput(2015, {
    value: { iWine: 5 },
    onChange: (choice) => order.push(choice),
    onVintageSelected: () => order.push('selected'),
  });
  fireEvent.press(field);
  expect(openRoute).toHaveBeenCalledWith('selectVintageSheet', {
    iWine: '5',
    propsId: expect.any(String),
    vintageSelectionMode: 'edit',
  });
  fireEvent.press(screen.getByText('2016'));
  expect(order).toEqual([{ iWine: 6 }, 'back', 'selected']);
});
