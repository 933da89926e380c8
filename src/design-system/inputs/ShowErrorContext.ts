import { createContext } from 'react';
import type { Text } from 'react-native';

/** Reports an error text that has just appeared to the surrounding form, which scrolls to it if necessary. */
export const ShowErrorContext = createContext<(error: Text) => void>(() => {});
