// Parts of the router's own, for want of a public way. From SDK 58 on it finds the entries by their ids itself: then only
// the screens beneath a page that is loaded again are left to do here.
import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';
import * as addresses from 'expo-router/build/fork/getStateFromPath';

import { tabStorage } from '../../storage/pageStorage';
import { generateUUID } from '../../uuid';

type RouterHistory = ReturnType<typeof memoryHistory.createMemoryHistory>;
type Entry = NonNullable<ReturnType<RouterHistory['get']>>;
type State = Entry['state'];

const ENTRIES = 'entries';
const MOST_KEPT_ENTRIES = 20;

/**
 * A browser that hasn't moved by then has nowhere to go. Busy ones take a while: a screen that opened before the step was
 * taken would be left with it.
 */
const LONGEST_STEP_MS = 2000;

const readId = () => (history.state as Partial<Entry> | null)?.id;

/** The tab in front, whatever lies in it or above it. */
function findTab(state: State | undefined): string | undefined {
  const route = state?.routes[state.index];
  return state?.type === 'tab' ? route?.name : route && findTab(route.state as typeof state);
}

/** Screens of the page before, without what its navigators knew of each other and had been asked to open. */
const revive = ({ history: visited, index, routes }: State): State =>
  ({
    history: visited,
    index,
    routes: routes.map(({ key, name, params, path, state }) =>
      state ? { key, name, state: revive(state as State) } : { key, name, params, path },
    ),
  }) as State;

/** What was known of the entries before the page was loaded again. */
function readEntries(): Entry[] {
  const entries = JSON.parse(tabStorage.getItem(ENTRIES) ?? '[]') as Entry[];
  return entries.map((entry) => ({ ...entry, state: revive(entry.state) }));
}

/**
 * What the router keeps for each entry: the screens as they were. Its own list doesn't notice when the member goes back in
 * the browser. It then kept the next screens in the place of others, and "forward" opened a page with home beneath.
 */
function createHistory(entries: Entry[]): RouterHistory {
  let isOwnStep = false;
  addEventListener('pagehide', () => tabStorage.setItem(ENTRIES, JSON.stringify(entries.slice(-MOST_KEPT_ENTRIES))));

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
    // The router asks for the entry of a screen that shows again by its distance from the current one. Unfound, a closed
    // sheet would leave the entries of the screens within it, and "back" seem to do nothing.
    get: (index) => entries[index < 0 ? getIndex() + index : index],
    backIndex: ({ path }) => entries.slice(0, getIndex()).findLastIndex((entry) => entry.path === path),
    push,
    replace({ path, state }) {
      const index = find();
      const [tabBefore, tab] = [entries[index]?.state, state].map(findTab);
      // The router lists each tab once. Of one that is opened again it takes no notice, and "back" would do nothing.
      if (tabBefore && tab && tab !== tabBefore) return push({ path, state });
      const id = readId() ?? generateUUID();
      // After the page was loaded again nothing is known of the other entries.
      if (index < 0) entries = [{ id, path, state }];
      else entries[index] = { id, path, state };
      history.replaceState({ id }, '', path);
    },
    async go(steps) {
      const index = getIndex();
      const way = Math.min(Math.max(index + steps, 0), entries.length - 1) - index;
      if (!way) return;
      isOwnStep = true;
      await new Promise((resolve) => {
        addEventListener('popstate', resolve, { once: true });
        setTimeout(resolve, LONGEST_STEP_MS);
        history.go(way);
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

/** The router works its first screens out from the address, which says nothing of those beneath. */
function startWith(screens: State | undefined) {
  const { getStateFromPath } = addresses;
  let first = screens;
  Object.assign(addresses, {
    getStateFromPath(...request: Parameters<typeof getStateFromPath>) {
      const state = first ?? getStateFromPath(...request);
      first = undefined;
      return state;
    },
  });
}

/** Finds each entry of the browser's history again, whoever has gone back or forward. */
export function followBrowserHistory() {
  const entries = readEntries();
  startWith(entries.find(({ id }) => id === readId())?.state);
  Object.assign(memoryHistory, { createMemoryHistory: () => createHistory(entries) });
}
