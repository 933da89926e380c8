// Internals of Expo Router, which has no public API for this. From SDK 58 on, the router itself finds entries by their
// ids: this file then only has to restore the screens below a reloaded page.
import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';
import * as linking from 'expo-router/build/fork/getStateFromPath';

import { tabStorage } from '../../storage/pageStorage';
import { generateUUID } from '../../uuid';

type RouterHistory = ReturnType<typeof memoryHistory.createMemoryHistory>;
type Entry = NonNullable<ReturnType<RouterHistory['get']>>;
type State = Entry['state'];

const ENTRIES = 'entries';
const MAX_ENTRIES = 20;

/**
 * Timeout for the `popstate` event after `history.go`, which doesn't fire if there is no such entry. Busy browsers take
 * a while: with a shorter timeout, a late navigation would leave a screen that has opened since.
 */
const STEP_TIMEOUT_MS = 2000;

const readId = () => (history.state as Partial<Entry> | null)?.id;

/** The focused tab, or undefined outside the tabs. */
function findTab(state: State | undefined): string | undefined {
  const route = state?.routes[state.index];
  return state?.type === 'tab' ? route?.name : route && findTab(route.state as typeof state);
}

/** Restores screens from before a reload, without their navigators' keys and the params that open nested screens. */
const restoreState = ({ history: visited, index, routes }: State): State =>
  ({
    history: visited,
    index,
    routes: routes.map(({ key, name, params, path, state }) =>
      state ? { key, name, state: restoreState(state as State) } : { key, name, params, path },
    ),
  }) as State;

/** The entries from before a reload. */
function readEntries(): Entry[] {
  const entries = JSON.parse(tabStorage.getItem(ENTRIES) ?? '[]') as Entry[];
  return entries.map((entry) => ({ ...entry, state: restoreState(entry.state) }));
}

/**
 * Stores the screens of each history entry for the router. The router's own implementation forgets them on a reload,
 * waits only 100 ms for the browser to go back, and replaces the current entry when a tab is reopened.
 */
function createHistory(entries: Entry[]): RouterHistory {
  let isOwnStep = false;
  addEventListener('pagehide', () => tabStorage.setItem(ENTRIES, JSON.stringify(entries.slice(-MAX_ENTRIES))));

  const find = () => entries.findIndex(({ id }) => id === readId());
  const getIndex = () => Math.max(find(), 0);

  const push: RouterHistory['push'] = ({ path, state }) => {
    const id = generateUUID();
    entries = [...entries.slice(0, getIndex() + 1), { id, path, state }];
    history.pushState({ id }, '', path);
  };

  return {
    get index() {
      return getIndex();
    },
    // To go back to a screen, the router passes its distance from the current entry, a negative number. If no entry was
    // found, closing a sheet would leave those of its screens behind, and "back" would seem to do nothing.
    get: (index) => entries[index < 0 ? getIndex() + index : index],
    backIndex: ({ path }) => entries.slice(0, getIndex()).findLastIndex((entry) => entry.path === path),
    push,
    replace({ path, state }) {
      const index = find();
      const [tabBefore, tab] = [entries[index]?.state, state].map(findTab);
      // The router's tab history contains each tab only once, so reopening a tab doesn't lengthen it. The router then
      // replaces the current entry, and "back" would do nothing.
      if (tabBefore && tab && tab !== tabBefore) return push({ path, state });
      const id = readId() ?? generateUUID();
      // Without the current entry, the position of the others is unknown.
      if (index < 0) entries = [{ id, path, state }];
      else entries[index] = { id, path, state };
      history.replaceState({ id }, '', path);
    },
    async go(steps) {
      const index = getIndex();
      const distance = Math.min(Math.max(index + steps, 0), entries.length - 1) - index;
      if (!distance) return;
      isOwnStep = true;
      await new Promise((resolve) => {
        addEventListener('popstate', resolve, { once: true });
        setTimeout(resolve, STEP_TIMEOUT_MS);
        history.go(distance);
      });
      isOwnStep = false;
    },
    listen(onStep) {
      const onPopState = () => {
        if (!isOwnStep) onStep();
      };
      addEventListener('popstate', onPopState);
      return () => removeEventListener('popstate', onPopState);
    },
  };
}

/** The router derives its first screens from the URL, which doesn't contain those below. */
function startWith(screens: State | undefined) {
  const { getStateFromPath } = linking;
  let first = screens;
  Object.assign(linking, {
    getStateFromPath(...request: Parameters<typeof getStateFromPath>) {
      const state = first ?? getStateFromPath(...request);
      first = undefined;
      return state;
    },
  });
}

/** Replaces the router's history with one that finds the right entry, whether the app or the browser has navigated. */
export function followBrowserHistory() {
  const entries = readEntries();
  startWith(entries.find(({ id }) => id === readId())?.state);
  Object.assign(memoryHistory, { createMemoryHistory: () => createHistory(entries) });
}
