import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';

import type { WineReview } from '@/api/records/note';
import type { Wine } from '@/api/records/wine';
import { mockApi } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { renderWith, wrapWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { fetchMyBottlesByWineThunk } from '@/store/collection/bottleThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { appStore } from '@/store/testing/appStore';
import { fetchMyNotesThunk } from '@/store/wines/wineThunks';

import { summarizeActivity } from './activity/activityEntries';
import { useActivityCards } from './activity/useActivityCards';
import { useActivityLine } from './activity/useActivityLine';
import { ActivityCard } from './ActivityCard';
import { BottlesInventoryCard } from './BottlesInventoryCard';
import { getYourBottlesLists } from './useGetYourBottlesList';

jest.mock('expo-router', () => ({ usePathname: () => '/wine/detailsRedesign' }));

const { PENDING, CONSUMED, IN_MY_CELLAR } = BottleState;
const WINE = 7;

const bottle = (iBottle: number, fields: Partial<Bottle> = {}): Bottle => ({
  iBottle,
  iWine: WINE,
  BottleState: IN_MY_CELLAR,
  Size: '750ml',
  ...fields,
});
const note = (iNote: number, fields: Partial<WineReview> = {}) => ({ iNote, iWine: WINE, ...fields }) as WineReview;

describe('the lists of bottles', () => {
  const order = (bottles: Bottle[]) => {
    const { inStock, pending, consumed } = getYourBottlesLists(bottles);
    return [inStock, pending, consumed].map((list) => list.map(({ iBottle }) => iBottle));
  };

  it('sorts bottles in stock by place, then by size, then by descending barcode', () => {
    const bottles = [
      bottle(1, { Location: 'Attic' }),
      bottle(2, { Location: '10 Rack' }),
      bottle(3, { Location: '2 Rack', Bin: 'B', SortSize: 1000, Barcode: '3' }),
      bottle(4, { Location: '2 Rack', SortSize: 900, Barcode: '9' }),
      bottle(5, { Location: '2 Rack', SortSize: 1000, Barcode: '1' }),
      bottle(6, { Location: '2 Rack', SortSize: 1000, Barcode: '2' }),
      bottle(7, { Location: 'none' }),
      bottle(8, { Location: 'Émile' }),
    ];
    expect(order(bottles)[0]).toEqual([7, 6, 5, 4, 3, 2, 1, 8]);
  });

  it('sorts pending and consumed bottles by date, latest first, and treats unknown states as consumed', () => {
    const bottles = [
      bottle(1, { BottleState: PENDING, PurchaseDate: '2024-02-03' }),
      bottle(2, { BottleState: PENDING, PurchaseDate: '2024-11-03' }),
      bottle(3, { BottleState: CONSUMED }),
      bottle(4, { BottleState: CONSUMED, ConsumptionDate: '2024-2-3' }),
      bottle(5, { BottleState: 5, ConsumptionDate: '2024-11-03T00:00:00' }),
    ];
    expect(order(bottles)).toEqual([[], [2, 1], [5, 4, 3]]);
  });
});

describe('the activity', () => {
  const { result } = renderHook(useActivityLine, { wrapper: wrapWith(appStore) });
  const { DRANK_FROM_CELLAR, GAVE_AS_GIFT, SPOILED_AND_RETURNED, CONSUMED_BY_FAMILY } = ConsumptionTypeKey;
  const consumed = (iConsumptionType?: ConsumptionTypeKey, ConsumptionNote = '') =>
    bottle(1, { iConsumptionType, ConsumptionNote, ConsumptionDate: '2024-03-01' });

  it.each([
    [{ TastingNotes: 'Ripe', Rating: 92 }, 'You reviewed and rated this 92 pts on 03/01/2024'],
    [{ TastingNotes: '', Rating: 92.456 }, 'You rated this 92.5 pts on 03/01/2024'],
    [{ TastingNotes: 'Ripe', Rating: 0 }, 'You reviewed this on 03/01/2024'],
    [{ TastingDate: undefined }, undefined],
    [{ TastingDate: 'soon' }, undefined],
  ])('describes the note %j', (fields, sentence) => {
    expect(result.current(note(1, { TastingDate: '2024-3-1', ...fields }))?.message).toBe(sentence);
  });

  it.each([
    [consumed(DRANK_FROM_CELLAR, 'Corked'), 'You drank this and saved a note on 03/01/2024'],
    [consumed(DRANK_FROM_CELLAR), 'You drank this on 03/01/2024'],
    [consumed(CONSUMED_BY_FAMILY, 'Corked'), 'You drank this on 03/01/2024'],
    [consumed(GAVE_AS_GIFT, 'Corked'), 'You gave this away as a gift on 03/01/2024'],
    [consumed(SPOILED_AND_RETURNED), 'You marked this as spoiled on 03/01/2024'],
    [consumed(), 'You drank this on 03/01/2024'],
    [bottle(1, { ConsumptionDate: undefined }), undefined],
  ])('describes the bottle %j', (entry, sentence) => expect(result.current(entry)?.message).toBe(sentence));

  it.each([
    [[note(1, { TastingDate: '2024-03-01', Rating: 92 }), note(2)], 'Sake', [['posted a review', undefined]]],
    [[consumed(DRANK_FROM_CELLAR)], 'Cider-Sparkling', [['drank this cider from your cellar', undefined]]],
    [[{ ...consumed(GAVE_AS_GIFT), ConsumptionRevenue: 0 }], undefined, [['gifted this wine', undefined]]],
    [[{ ...consumed(), ConsumptionRevenue: 40 }], 'Grain', [['drank this spirit', '$40']]],
    [
      [{ ...consumed(), TastingDate: '2024-01-01' }],
      'Red',
      [
        ['posted a review', undefined],
        ['drank this wine', undefined],
      ],
    ],
  ])('turns %j into cards for the type %s', (entries, type, cards) => {
    const { current } = renderHook(() => useActivityCards(entries, type), { wrapper: wrapWith(appStore) }).result;
    expect(current.map(({ actionText, subText }) => [actionText, subText])).toEqual(cards);
  });

  it.each([
    [[92, 93, 93], '92.7'],
    [[90], '90.0'],
    [[92, undefined, 93, 0], '92.5'],
    [[92, 92, 92, 93], '92.3'],
    [[undefined], 0],
  ])('averages the scores %j to %s', (ratings, average) => {
    const notes = ratings.map((Rating, index) => note(index, { Rating }));
    expect(summarizeActivity(notes, []).averageRating).toBe(average);
  });
});

describe('the cards', () => {
  const setBottles = (bottles: Bottle[], notes: WineReview[] = []) =>
    act(() => {
      appStore.dispatch(fetchMyBottlesByWineThunk.fulfilled(bottles, '', WINE));
      appStore.dispatch(fetchMyNotesThunk.pending('1', { iWine: WINE }));
      appStore.dispatch(fetchMyNotesThunk.fulfilled({ iWine: WINE, data: notes }, '1', { iWine: WINE }));
    });
  const InventoryCard = withConfirmationModal(BottlesInventoryCard);
  const getTexts = (pattern: RegExp) => screen.getAllByText(pattern).map(({ props }) => props.children);

  // The cards' own requests stay pending.
  beforeEach(() => void mockApi(() => new Promise(() => {})));

  it('shows the latest three activities, and links to all', () => {
    setBottles(
      [bottle(1, { BottleState: CONSUMED, ConsumptionDate: '2024-04-01' })],
      [
        note(1, { TastingDate: '2024-01-01' }),
        note(2),
        note(3, { TastingDate: '2024-05-01' }),
        note(4, { TastingDate: '2024-02-01' }),
      ],
    );
    renderWith(appStore, <ActivityCard wineId={WINE} />);
    expect(getTexts(/^You /)).toEqual(['05', '04', '02'].map((month) => expect.stringContaining(`${month}/01/2024`)));
    expect(screen.getByText('NR')).toBeOnTheScreen();
    fireEvent.press(screen.getByText('View All'));
    expect(openRoute).toHaveBeenCalledWith('wine/yourActivity', { iWine: '7' });
    setBottles([], [note(2)]);
    expect(screen.queryByText('Your Activity')).toBeNull();
  });

  it('groups pending bottles by size and purchase, those in stock by size', () => {
    const pending = { BottleState: PENDING, Price: 0 };
    setBottles([
      bottle(1, { Size: '1.5L', Location: 'none', Price: 90 }),
      bottle(2, { Location: 'Cellar', Price: 40 }),
      bottle(3, { Location: 'Cellar', Bin: 'A1', Price: 50 }),
      bottle(4, { ...pending, PurchaseDate: '2024-01-05' }),
      bottle(5, { ...pending, PurchaseDate: '2024-02-05' }),
      bottle(6, pending),
      bottle(7, { BottleState: CONSUMED }),
    ]);
    renderWith(appStore, <InventoryCard wine={{ iWine: WINE } as Wine} />);
    expect(screen.getAllByLabelText(/^more options/).map(({ props }) => props.accessibilityLabel)).toEqual([
      'more options, 1 Bottle (750ml), Pending',
      'more options, 1 Bottle (750ml), Pending, Purchased 02/05/24',
      'more options, 1 Bottle (750ml), Pending, Purchased 01/05/24',
      'more options, 1 Bottle (1.5L), In Stock, $90 Price',
      'more options, 2 Bottles (750ml), In Stock, Cellar (A1), $45 Price',
    ]);
    fireEvent.press(screen.getByText('Consumed'));
    expect(openRoute).toHaveBeenCalledWith('bottles', { wineId: '7', flow: 'edit' });
    setBottles([]);
    expect(screen.queryByText('Your Bottles')).toBeNull();
  });
});
