import { loginThunk, logoutThunk } from '@/store/session/sessionThunks';

import { rootReducer } from './rootReducer';

type State = ReturnType<typeof rootReducer>;

const initial = rootReducer(undefined, { type: 'start' });
const slices = Object.keys(initial) as (keyof State)[];

const used = Object.fromEntries(slices.map((name) => [name, { ...initial[name], trace: true }])) as unknown as State;

const getKeptSlices = (action: Parameters<typeof rootReducer>[1]) => {
  const state = rootReducer(used, action);
  return slices.filter((name) => 'trace' in state[name]);
};

it.each([
  ['succeeds', logoutThunk.fulfilled(undefined, 'id')],
  ['fails', logoutThunk.rejected(new Error(), 'id')],
])('keeps these slices when a sign-out %s', (_, action) => {
  expect(getKeptSlices(action)).toEqual([
    'bulkImports',
    'preferences',
    'bottles',
    'snackbar',
    'drafts',
    'ai',
    'actionQueue',
  ]);
});

it('resets these slices when a sign-in starts', () => {
  const kept = getKeptSlices(loginThunk.pending('id', { username: 'ann', password: 'secret' }));
  expect(slices.filter((name) => !kept.includes(name))).toEqual(['users', 'userProfile', 'reviews', 'comments']);
});
