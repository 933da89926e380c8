import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';

import type { TakeBackClosedEntries } from './types';

const { createMemoryHistory } = memoryHistory;

/**
 * The router goes back to the entry of the screen that shows again only if it finds it, and asks for it by its distance
 * from the current one in place of its number. Unfound, a closed sheet leaves the entries of the screens within it, and
 * "back" seems to do nothing. Remove when `useLinking` of the router asks for `history.get(nextIndex)`.
 */
function createHistory() {
  const history = createMemoryHistory();
  const { get } = history;
  history.get = (index) => get(index < 0 ? history.index + index : index);
  return history;
}

export const takeBackClosedEntries: TakeBackClosedEntries = () =>
  void Object.assign(memoryHistory, { createMemoryHistory: createHistory });
