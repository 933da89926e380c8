import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { useController } from 'react-hook-form';
import { z } from 'zod';

import { provideSession } from '@/api/client/apiClient';
import { mockApi } from '@/api/testing/mockApi';
import { BottleState } from '@/constants/bottles';
import { ConfirmationModalProvider } from '@/design-system/dialogs/ConfirmationModalProvider';
import { INVALID_DATE } from '@/design-system/dates/dateInput';
import { wrapWith } from '@/design-system/testing/renderWith';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { setLocale } from '@/store/preferences/preferencesSlice';
import { appStore } from '@/store/testing/appStore';

import { getDateFormValue } from './getDateFormValue';
import { messages } from './messages';
import { useConfirmClosing } from './useConfirmClosing';
import { linkedFields, useBottleForm } from './useBottleForm';
import { useBottleRules } from './useBottleRules';
import { useShowValidationErrors } from './useShowValidationErrors';
import { useShowServiceErrors } from './useShowServiceErrors';
import { validateBottleState } from './validators';

const mockSetOptions = jest.fn();
const mockNavigation = { setOptions: mockSetOptions };
jest.mock('@/platform/backSwipe', () => jest.requireActual('@/platform/backSwipe/index.web'));
jest.mock('expo-router', () => ({ usePathname: () => '/bottles/addBottles', useNavigation: () => mockNavigation }));

const wrapper = wrapWith(appStore);

type Values = Pick<
  BottleFormValues,
  'bottleCostAndCurrency' | 'deliveryDate' | 'iBottles' | 'location' | 'purchaseDate' | 'quantity'
>;

const defaultValues: Values = {
  bottleCostAndCurrency: { cost: '12.345' },
  iBottles: [1, 2],
  location: 'Cellar',
  quantity: 1,
  purchaseDate: new Date('2024-03-10T22:00Z'),
  deliveryDate: undefined,
};

function useSampleForm(changedValues: Partial<Values>) {
  const rules = useBottleRules();
  const schema = z
    .object({ quantity: rules.quantity, bottleCostAndCurrency: rules.amount(defaultValues.bottleCostAndCurrency) })
    .and(z.object({ purchaseDate: rules.date, deliveryDate: rules.date }).superRefine(rules.dates));
  const form = useBottleForm<Values>({ defaultValues: { ...defaultValues, ...changedValues }, schema });
  const { control } = form;
  const fields = {
    purchaseDate: useController({ control, name: 'purchaseDate', rules: linkedFields.purchaseDate }),
    deliveryDate: useController({ control, name: 'deliveryDate', rules: linkedFields.deliveryDate }),
    iBottles: useController({ control, name: 'iBottles', rules: linkedFields.iBottles }),
    location: useController({ control, name: 'location', rules: linkedFields.location }),
    quantity: useController({ control, name: 'quantity' }),
    bottleCostAndCurrency: useController({ control, name: 'bottleCostAndCurrency' }),
  };
  const showServiceErrors = useShowServiceErrors({
    form,
    fields: { location: 'location', inventory: 'iBottles' },
    states: [BottleState.IN_MY_CELLAR],
    hasRootError: true,
  });
  useShowValidationErrors(form);
  return { form, fields, showServiceErrors, errors: form.formState.errors };
}

function openForm(changedValues: Partial<Values> = {}) {
  const { result, unmount } = renderHook(() => useSampleForm(changedValues), { wrapper });
  return {
    leave: unmount,
    change: (field: keyof Values, value: unknown) =>
      act(async () => result.current.fields[field].field.onChange(value)),
    reject: (data: unknown) => act(async () => result.current.showServiceErrors(Object.assign(new Error(), { data }))),
    getError: (field: keyof Values) => result.current.errors[field]?.message,
    getForm: () => result.current,
  };
}

const BEFORE = 'Purchase date must be before or equal to delivery date.';
const AFTER = 'Delivery date must be after or equal to purchase date.';

it('shows an error under both dates while they are out of order', async () => {
  const { change, getError, getForm } = openForm();
  const expectErrors = (...errors: (string | undefined)[]) =>
    waitFor(() => expect([getError('purchaseDate'), getError('deliveryDate')]).toEqual(errors));
  await change('deliveryDate', new Date('2024-03-09'));
  await expectErrors(BEFORE, AFTER);
  expect(getForm().form.satisfiesRules).toBe(false);
  await change('deliveryDate', new Date('2024-03-10'));
  await expectErrors(undefined, undefined);
  await change('purchaseDate', new Date('2024-03-11'));
  await expectErrors(BEFORE, AFTER);
  await change('purchaseDate', 'Multiple');
  await expectErrors(undefined, undefined);
  expect(getForm().form.satisfiesRules).toBe(true);
});

it('shows errors of the initial values immediately, and keeps those of the service', async () => {
  const { change, reject, getError } = openForm({ deliveryDate: new Date('2024-03-09') });
  await waitFor(() => expect([getError('purchaseDate'), getError('deliveryDate')]).toEqual([BEFORE, AFTER]));
  await reject({ error: 'bad_request', error_data: { first: { param: 'location', msg: 'Not here' } } });
  await change('quantity', '');
  expect([getError('quantity'), getError('location')]).toEqual(['The minimum value is 1', 'Not here']);
});

it.each([
  ['en-US', '12,50', undefined],
  ['en-US', '1,234', 'Please enter an amount such as 1234.50.'],
  ['de-DE', '12.345', undefined],
  ['de-DE', '1.234', expect.any(String)],
  ['en-US', 'ten', expect.any(String)],
  ['en-US', ' ', undefined],
])('validates in %s the amount "%s"', async (locale, cost, error) => {
  act(() => void appStore.dispatch(setLocale(locale)));
  const { change, getError } = openForm();
  await change('bottleCostAndCurrency', { cost });
  expect(getError('bottleCostAndCurrency')).toEqual(error);
});

it('rejects a mistyped date, and leaves the message to its field', async () => {
  const { change, getError, getForm } = openForm();
  await change('deliveryDate', INVALID_DATE);
  expect([getError('deliveryDate'), getForm().form.satisfiesRules]).toEqual(['', false]);
});

it('requires at least one bottle', async () => {
  const { change, getError } = openForm();
  await change('quantity', '');
  expect(getError('quantity')).toBe('The minimum value is 1');
});

describe('a rejection', () => {
  const GENERAL = 'Sorry, there was an issue processing your request!';
  const errorBody = (param: string) => ({ error: 'bad_request', error_data: { first: { param, msg: 'Not here' } } });

  it('is shown under its field until a related one changes, and allows an immediate retry', async () => {
    const { change, reject, getError, getForm } = openForm();
    await reject(errorBody('location'));
    expect([getError('location'), getForm().errors.root?.message]).toEqual(['Not here', undefined]);
    expect(getForm().form.satisfiesRules).toBe(true);
    await change('iBottles', [1]);
    await waitFor(() => expect(getError('location')).toBeUndefined());
  });

  it('also shows a general error if only some of it has a field', async () => {
    const { reject, getError, getForm } = openForm();
    const [first, second, third] = ['location', 'iSize', 'status'].map((param) => ({ param, msg: 'Not here' }));
    await reject({ error: 'bad_request', error_data: { first, second, third } });
    expect([getError('location'), getForm().errors.root?.message]).toEqual(['Not here', GENERAL]);
  });

  it.each([[errorBody('iSize')], [{ error: 'server_error' }], [undefined]])(
    'that no field can show becomes a general error: %j',
    async (data) => {
      const { reject, getForm } = openForm();
      await reject(data);
      expect(getForm().errors.root?.message).toBe(GENERAL);
    },
  );

  it.each([
    ['is shown to the member', 'first', ['Unable to save. Please try again.']],
    ["isn't shown to another member who has signed in since", 'second', []],
  ])('that arrives after the form was left %s', async (_, laterSession, expected) => {
    const readSession = jest.fn(() => ({ id: 'first', accessToken: 'token' }));
    provideSession(readSession);
    const seen = new Set<string>();
    const unsubscribe = appStore.subscribe(() => void seen.add(appStore.getState().snackbar.message));
    const { leave, reject } = openForm();
    leave();
    readSession.mockReturnValue({ id: laterSession, accessToken: 'token' });
    await reject(errorBody('location'));
    unsubscribe();
    expect([...seen].filter(Boolean)).toEqual(expected);
  });

  it('of the bottles refetches the collection, and deselects those that have changed', async () => {
    const { IN_MY_CELLAR, CONSUMED } = BottleState;
    mockApi(() => ({
      status: 200,
      body: {
        Results: [
          { iBottle: 1, iWine: 5, Wine: 'Quill', BottleState: IN_MY_CELLAR },
          { iBottle: 2, iWine: 5, Wine: 'Quill', BottleState: CONSUMED },
        ],
      },
    }));
    const { reject, getError, getForm } = openForm({ iBottles: [1, 2, 3] });
    await reject(errorBody('inventory'));
    expect(getForm().form.getValues('iBottles')).toEqual([1]);
    expect(getError('iBottles')).toBe('Not here');
  });
});

it.each([
  ['unchanged', 'immediately', { isChanged: false }],
  ['changed', 'after a confirmation', { isChanged: true }],
  ['still being sent', 'immediately', { isChanged: true, status: 'sending' as const }],
])('closes a form that is %s, %s', async (_, closing, state) => {
  const needsConfirmation = closing !== 'immediately';
  const leave = jest.fn();
  const App = wrapper;
  renderHook(
    () =>
      useConfirmClosing({
        ...state,
        title: messages.leaveWarningTitle,
        description: messages.leaveWarning,
        leave,
      }),
    {
      wrapper: ({ children }) => (
        <App>
          <ConfirmationModalProvider>{children}</ConfirmationModalProvider>
        </App>
      ),
    },
  );
  const { props } = mockSetOptions.mock.lastCall[0].header({ options: {} });
  act(() => void props.onPressClose());
  expect(leave).toHaveBeenCalledTimes(needsConfirmation ? 0 : 1);
  if (!needsConfirmation) return;
  fireEvent.press(screen.getByText('Leave'));
  expect(leave).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('Leave')).toBeNull();
});

it.each([
  ['Multiple', 'Multiple'],
  ['2024-03-05', '2024-03-05T00:00:00.000Z'],
  ['2024-03-05T00:00:00', '2024-03-05T00:00:00.000Z'],
  [new Date('2024-03-05T23:30Z'), '2024-03-05T00:00:00.000Z'],
  ['', '2024-06-15T00:00:00.000Z'],
  ['soon', '2024-06-15T00:00:00.000Z'],
])('converts the stored date "%s" to the form value %s', (stored, expected) => {
  jest.useFakeTimers({ now: new Date('2024-06-15T12:00Z') });
  const value = getDateFormValue(stored);
  jest.useRealTimers();
  expect(value instanceof Date ? value.toJSON() : value).toBe(expected);
});

it.each([
  [1, true],
  [0, true],
  [-1, true],
  [2, false],
  ['1', false],
  [undefined, false],
])('recognises whether %j is a bottle state', (value, expected) => expect(validateBottleState(value)).toBe(expected));
