/*
 * Runs the filter screens through the test renderer of expo-router with a made-up collection, and
 * checks captions, results and stored filters after presses. `openFilters` starts at the list of
 * filters and returns the router and the helpers of the collection; `rows`, `row` and `results`
 * read the screen. The footer is rendered beside the screens, so a test picks the one it needs
 * when it opens.
 */
import { fireEvent, screen, within } from '@testing-library/react-native';
import { renderRouter } from 'expo-router/testing-library';
import { createIntl } from 'react-intl';

import { track } from '@/analytics/testing/track';

import { FilterBlockBottomSheet } from './blocks/FilterBlockBottomSheet';
import { FilterBlockFooter } from './blocks/FilterBlockFooter';
import { CellarFilters } from './CellarFilters';
import { CellarFiltersFooter } from './CellarFiltersFooter';
import { createCollection } from './testCollection';
import { getDateRangeHeaderCaption, getRangeHeaderCaption } from './rows/getRangeCaption';

// Presses have to change the route for the path checks below.
jest.unmock('@/navigation/opening/openRoute');
// Jest moves this call above the imports, so the factory loads the package's own mock with
// `requireActual` instead of using an imported name.
jest.mock('@gorhom/bottom-sheet', () => ({
  ...jest.requireActual('@gorhom/bottom-sheet/mock'),
  // Renders the children alone, so the footer needs no sheet around it.
  BottomSheetFooter: ({ children }: { children: React.ReactNode }) => children,
}));

const footerProps = { animatedFooterPosition: {} as never };

/** The sheet with the footer of its first screen. Tests of a single filter pass the other footer. */
function openFilters(
  collection: Parameters<typeof createCollection>[0],
  footer = <CellarFiltersFooter {...footerProps} />,
) {
  const { wrapper: Collection, ...rest } = createCollection(collection);
  // Screens and footer sit inside the same `Collection`, so a press in one shows in the other. The
  // footer is there on each route.
  const wrapper = ({ children }: { children: React.ReactNode }) => (
    <Collection>
      {children}
      {footer}
    </Collection>
  );
  // `scope` renders nothing; it only has to exist as the target of the results button.
  const app = renderRouter(
    { filters: CellarFilters, block: FilterBlockBottomSheet, scope: () => null },
    { initialUrl: '/filters', wrapper },
  );
  return { ...rest, app };
}

/**
 * The prefix `filter-link-item-` has 17 characters, so `filter-link-item-price` gives `price`.
 */
const rows = () => screen.getAllByTestId(/^filter-link-item-/).map(({ props }) => props.testID.slice(17));
const row = (key: string) => screen.getByTestId(`filter-link-item-${key}`);
const results = () => screen.getByTestId('footer-primary-button');

/**
 * Four bottles, but three wines: the two from France share `iWine` 1 and count once.
 */
const bottles = [
  { iWine: 1, country: 'France', size: '1.5L', storeName: 'Corkwell' },
  { iWine: 1, country: 'France', size: '750ml', storeName: 'Vintry' },
  { iWine: 2, country: 'Italy', size: '375ml' },
  { iWine: 3, country: 'Spain', size: '750ml' },
];

/**
 * No translations are passed, so the default messages are used, and `onError` silences the reports
 * about that.
 */
const { formatMessage } = createIntl({ locale: 'en-US', onError: () => undefined });

it.each([
  [{ min: '10', max: '50' }, '10 - 50'],
  [{ min: '10', max: '' }, '10 to any'],
  [{ min: '', max: '50' }, 'any to 50'],
  [{ min: '', max: '' }, ''],
])('describes the range %j as "%s"', (range, caption) => {
  expect(getRangeHeaderCaption(range, formatMessage)).toBe(caption);
});

// A day that can't be read counts as an open end, like an empty one.
it.each([
  [{ min: '2024-03-01', max: '2024-12-31' }, '03/01/24 - 12/31/24'],
  [{ min: '2024-03-01', max: '' }, 'after 03/01/24'],
  [{ min: '', max: '2024-03-01' }, 'before 03/01/24'],
  [{ min: 'damaged', max: '2024-03-01' }, 'before 03/01/24'],
])('describes the days %j as "%s"', (range, caption) => {
  expect(getDateRangeHeaderCaption(range, formatMessage, 'en-US')).toBe(caption);
});

describe('the list of filters', () => {
  it('offers the filters of the scope, in its own order', () => {
    openFilters({ scope: 'pending', filters: { country: [], price: { min: '10', max: '' } } });
    expect(rows().slice(0, 3)).toEqual(['bottleSize', 'quantity', 'personalScore']);
    expect(screen.queryByText('Pending Deliveries')).toBeNull();
    expect(row('price')).toHaveTextContent(/10 to any/);
  });

  it('removes a selected value when it is pressed', () => {
    const { getFilters } = openFilters({
      bottles,
      filters: { country: ['Italy', 'France'], locationBin: ['None|(n/a)'] },
    });
    expect(row('country')).toHaveTextContent(/2 Selected/);
    expect(row('locationBin')).toHaveTextContent(/1 Selected/);
    expect(screen.queryByText('(n/a)')).toBeNull();
    // France and Italy leave wines 1 and 2. Without France only wine 2 is left, and with no
    // country selected all three are back.
    expect(results()).toHaveTextContent('See 2 Results');
    fireEvent.press(screen.getByText('France'));
    expect(getFilters().country).toEqual(['Italy']);
    expect(results()).toHaveTextContent('See 1 Result');
    fireEvent.press(screen.getByText('Italy'));
    expect(row('country')).not.toHaveTextContent(/Selected/);
    expect(results()).toHaveTextContent('See 3 Results');
  });

  it('shows no result count and no options before the bottles have loaded', () => {
    openFilters({ bottles: null });
    expect(results()).toHaveTextContent('See Results');
    fireEvent.press(row('country'));
    expect(screen.getByTestId('cellar-filters-screen')).toBeOnTheScreen();
    // The list isn't rendered until the load has succeeded, so it can't claim to be empty.
    expect(screen.queryByText('No results')).toBeNull();
  });

  it('clears all filters together', () => {
    // No bottle has wine -1, hence the 0 results until the filters are cleared.
    const filters = { iWines: [-1], price: { min: '10', max: '' } };
    const { app, getFilters } = openFilters({ bottles, filters });
    fireEvent.press(screen.getByText('Pending Deliveries'));
    expect(getFilters().includePendingDeliveries).toBe(false);
    expect(results()).toHaveTextContent('See 0 Results');
    fireEvent.press(screen.getByText('Clear All'));
    // Clearing restores the defaults, and the switch for pending deliveries is on by default.
    expect(getFilters()).toMatchObject({ includePendingDeliveries: true, iWines: [], price: { min: '', max: '' } });
    fireEvent.press(results());
    expect(app.getPathname()).toBe('/scope');
    expect(track).toHaveBeenLastCalledWith(
      'press primary action',
      expect.objectContaining({ label: 'See 3 Results', screen_name: 'filters' }),
    );
  });
});

describe('the options of a filter', () => {
  // Looks within the list only, and the pattern takes a country or a size such as `375ml` or
  // `1.5L`, so other texts there are left out.
  const options = () =>
    within(screen.getByTestId('filterable-select-list'))
      .getAllByText(/^(France|Italy|Spain|[\d.]+m?[lL])$/)
      .map(({ props }) => props.children);
  const open = (key: 'bottleSize' | 'country', filters = {}) => {
    const sheet = openFilters({ bottles, filters }, <FilterBlockFooter {...footerProps} filterKey={key} />);
    fireEvent.press(row(key));
    return sheet;
  };

  it('keep their order while they are selected, and apply immediately', () => {
    const { app, getFilters, store } = open('country');
    expect(app.getPathname()).toBe('/block');
    expect(options()).toEqual(['France', 'Italy', 'Spain']);
    fireEvent.press(screen.getByText('Spain'));
    fireEvent.press(screen.getByText('France'));
    expect(getFilters().country).toEqual(['Spain', 'France']);
    expect(results()).toHaveTextContent('See 2 Results');
    expect(options()).toEqual(['France', 'Italy', 'Spain']);
    fireEvent.press(screen.getByText('Clear'));
    expect(getFilters().country).toEqual([]);
    // The list of options wouldn't clear this flag.
    expect(store.getState().mycellar.resetToDefault).toBe(false);
  });

  it('are sorted by size, and include a selected one that no bottle has', () => {
    open('bottleSize');
    // Sorted as text, `1.5L` would come first.
    expect(options()).toEqual(['375ml', '750ml', '1.5L']);
    screen.unmount();
    open('bottleSize', { bottleSize: ['3.0L'] });
    // No bottle has this size, so the filter leaves none and the selected value is the only
    // option.
    expect(options()).toEqual(['3.0L']);
  });
});
