import { createContext } from 'react';

type RadioGroupValue = { value: unknown; onValueChange?: (value: never) => void };

export const RadioGroupContext = createContext<RadioGroupValue | undefined>(undefined);
