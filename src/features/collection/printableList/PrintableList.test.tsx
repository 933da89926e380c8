import { act, fireEvent, screen } from '@testing-library/react-native';

import { startSlices } from '@/store/testing/startSlices';
import { renderWith } from '@/design-system/testing/renderWith';
import { BottleState } from '@/constants/bottles';
import { BottomSheetModalContext } from '@/design-system/sheets/choices/BottomSheetModalContext';
import type { SelectSheetRequest } from '@/design-system/sheets/choices/SelectSheetRequest';
import { getRedirectTarget } from '@/navigation/webPages/signedInUrl';
import { preferencesSlice, setPrintWineListPreferences } from '@/store/preferences/preferencesSlice';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';

import { PrintableList } from './PrintableList';

const mockOpenUrl = jest.fn();
jest.mock('@/navigation/webPages/useLinking', () => ({ useLinking: () => ({ openUrl: mockOpenUrl }) }));
jest.mock('expo-router', () => ({ useLocalSearchParams: () => ({}), usePathname: () => '/' }));

const { IN_MY_CELLAR, PENDING, CONSUMED } = BottleState;
const states = [IN_MY_CELLAR, IN_MY_CELLAR, IN_MY_CELLAR, PENDING, CONSUMED];
const bottles = {
  ids: states.map((_, id) => id),
  entities: states.map((bottleState, iBottle) => ({ iBottle, iWine: 1, bottleState }) as CellarBottle),
};
const openModal = jest.fn<void, [SelectSheetRequest]>();

function open(state: object = { bottles }) {
  const store = startSlices({ preferences: preferencesSlice.reducer, mycellar: () => state });
  const show = () =>
    renderWith(
      store,
      <BottomSheetModalContext value={{ openModal }}>
        <PrintableList />
      </BottomSheetModalContext>,
    );
  return { store, show };
}

/** The text is hidden from screen readers: the drop-down itself announces its value. */
const getField = (shown: string) => screen.getByText(shown, { includeHiddenElements: true });

type ListRequest = { options: { label: string; value: unknown }[]; onSelect: (option: unknown) => void };

function openList(shown: string) {
  fireEvent.press(getField(shown));
  return openModal.mock.lastCall?.[0] as unknown as ListRequest;
}

async function choose(shown: string, label: string) {
  const { options, onSelect } = openList(shown);
  await act(async () => onSelect(options.find((option) => option.label === label)));
}

const print = () => act(async () => fireEvent.press(screen.getByText('Print Wine List')));

it('prints with the chosen options, and restores them the next time', async () => {
  const { store, show } = open();
  show();
  expect(openList('Only my delivered wines (3 bottles)').options.map(({ label }) => label)).toEqual([
    'All of my wines (4 bottles)',
    'Only my delivered wines (3 bottles)',
    'Only my wines pending delivery (1 bottles)',
  ]);
  await choose('Only my delivered wines (3 bottles)', 'All of my wines (4 bottles)');
  await choose('Sans-Serif', 'Special Elite (Fixed width)');
  fireEvent.press(screen.getByText('Show drinking windows'));
  await print();

  const [page, query] = mockOpenUrl.mock.lastCall;
  expect(getRedirectTarget(page, query)).toBe(
    '/winelist.asp?mp=rna&fShowInventory=1&fDelivered=&Style=HybridFlat&Font=Special+Elite&fOffDryAsDessert=-1' +
      '&fHideLocale=-1&fDrinkWindow=1&fSortBySize=-1&fSortByVintage=-1&fBreakBeforeHeadings=-1&Price=0' +
      '&fFormatCurrency=-1&fQuantity=1&fLocation=-1&fBin=-1&fBinAtRight=-1&fRatings=-1&fPrivateNote=-1' +
      '&fTastingNote=-1&fFoodPairingTags=-1&NoteAlign=left',
  );
  expect(store.getState().preferences.displayPreferences.printWineList).toMatchObject({
    delivered: '',
    font: 'Special Elite',
    sorting: { drinkWindow: 1, sortBySize: -1 },
  });

  screen.unmount();
  show();
  expect(getField('All of my wines (4 bottles)')).toBeOnTheScreen();
});

it('shows no bottle counts if the bottles failed to load', () => {
  open({ bottles: { ids: [], entities: {} }, fetchStatus: { purchased: 'failed' } }).show();
  expect(openList('Only my delivered wines').options.map(({ label }) => label)).toEqual([
    'All of my wines',
    'Only my delivered wines',
    'Only my wines pending delivery',
  ]);
});

it('keeps and sends options that are disabled by another option', async () => {
  const { store, show } = open();
  const { inventory } = store.getState().preferences.displayPreferences.printWineList;
  store.dispatch(setPrintWineListPreferences({ inventory: { ...inventory, binAlignment: 1 } }));
  show();

  const isDisabled = (name: string) => screen.getByLabelText(name).props.accessibilityState.disabled;
  const inUse = () =>
    ['Suppress currency symbols', 'Inventory Alignment dropdown', 'Note Alignment dropdown'].filter(
      (name) => !isDisabled(name),
    );
  expect(inUse()).toEqual(['Inventory Alignment dropdown']);
  await choose('None', 'Show Price');
  fireEvent.press(screen.getByText('Show bottle quantity'));
  fireEvent.press(screen.getByText('Show my private notes'));
  expect(inUse()).toEqual(['Suppress currency symbols', 'Note Alignment dropdown']);

  await print();
  expect(mockOpenUrl.mock.lastCall[1]).toMatchObject({ Price: 10, fQuantity: -1, fBinAtRight: 1, fPrivateNote: 1 });
});

it('opens one page for two quick presses', async () => {
  open().show();
  await print();
  await print();
  expect(mockOpenUrl).toHaveBeenCalledTimes(1);
});
