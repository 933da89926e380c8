import * as memoryHistory from 'expo-router/build/fork/createMemoryHistory';

import { generateUUID } from '../uuid';
import type { FollowBrowserHistory } from './types';

type RouterHistory = ReturnType<typeof memoryHistory.createMemoryHistory>;
type Entry = NonNullable<ReturnType<RouterHistory['get']>>;

/** A browser that hasn't moved by then has nowhere to go. */
const LONGEST_STEP_MS = 100;

const readId = () => (history.state as Partial<Entry> | null)?.id;

/** The tab in front, whatever lies in it or above it. */
function findTab(state: Entry['state'] | undefined): string | undefined {
  const route = state?.routes[state.index];
  return state?.type === 'tab' ? route?.name : route && findTab(route.state as typeof state);
}

/**
 * What the router keeps for each entry: the screens as they were. Its own list doesn't notice when the member goes back in
 * the browser. It then kept the next screens in the place of others, and "forward" opened a page with home beneath.
 */
function createHistory(): RouterHistory {
  let entries: Entry[] = [];
  let isOwnStep = false;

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

export const followBrowserHistory: FollowBrowserHistory = () =>
  void Object.assign(memoryHistory, { createMemoryHistory: createHistory });
