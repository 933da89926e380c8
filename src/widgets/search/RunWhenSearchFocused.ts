import { createContext } from 'react';

/** Runs a callback after a search: in the Search tab once that tab is focused, elsewhere immediately. */
export const RunWhenSearchFocused = createContext((step: () => void) => step());
