import { cloneElement, type ReactElement } from 'react';

type TabProps = { children: ReactElement<{ index?: number }>; index?: number };

/** Tells its child which tab of the header it is. */
export const Tab = ({ children, index }: TabProps) => cloneElement(children, { index });
