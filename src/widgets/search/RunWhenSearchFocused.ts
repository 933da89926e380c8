import { createContext } from 'react';

/** Runs what a search of the Search tab leads to, once that tab is in front. For other searches it runs at once. */
export const RunWhenSearchFocused = createContext((step: () => void) => step());
