import type { WineFetch } from './WinePlaceholder';

type RestOfScreen = { isLoading: boolean; hasFailed: boolean; retry: () => void };

/** Merges the load states of a screen's wine and of the content below it, so that only one of them is shown. */
export const mergeLoadStates = (wine: WineFetch | undefined, { isLoading, hasFailed, retry }: RestOfScreen) => ({
  showsWine: !wine?.hasFetched || !hasFailed,
  /** The wine's placeholder shows the spinner for both. */
  hidesSpinner: isLoading && !!wine && !wine.hasFetched,
  retry: () => {
    wine?.retry();
    retry();
  },
});
