import { cloneElement, type ReactElement } from 'react';

type TabProps = { children: ReactElement<{ index?: number }>; index?: number };

/** Passes its index in the header on to its child. */
export const Tab = ({ children, index }: TabProps) => cloneElement(children, { index });
