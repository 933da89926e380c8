import { createContext } from 'react';
import type { Text } from 'react-native';

/** Hands an error that has just appeared to the form around it, which sees to it that the member notices. */
export const ShowErrorContext = createContext<(error: Text) => void>(() => {});
