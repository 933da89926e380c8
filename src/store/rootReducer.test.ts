import { loginThunk, logoutThunk } from '@/store/session/sessionThunks';

import { rootReducer } from './rootReducer';

type State = ReturnType<typeof rootReducer>;

const initial = rootReducer(undefined, { type: 'start' });
const sections = Object.keys(initial) as (keyof State)[];

/** Every section with a trace of use in it. */
const used = Object.fromEntries(sections.map((name) => [name, { ...initial[name], trace: true }])) as unknown as State;

const keptBy = (action: Parameters<typeof rootReducer>[1]) => {
  const state = rootReducer(used, action);
  return sections.filter((name) => 'trace' in state[name]);
};

it.each([
  ['succeeds', logoutThunk.fulfilled(undefined, 'id')],
  ['fails', logoutThunk.rejected(new Error(), 'id')],
])('keeps these sections when a sign-out %s', (_, action) => {
  expect(keptBy(action)).toEqual(['bulkImports', 'preferences', 'bottles', 'snackbar', 'ai', 'actionQueue']);
});

it('empties these sections when a sign-in starts', () => {
  const kept = keptBy(loginThunk.pending('id', { username: 'ann', password: 'secret' }));
  expect(sections.filter((name) => !kept.includes(name))).toEqual(['users', 'userProfile', 'reviews', 'comments']);
});
