import { cloneElement, type ReactElement } from 'react';
import type { ViewProps } from 'react-native';

type TabViewProps = Pick<ViewProps, 'onLayout'> & { children: ReactElement<Pick<ViewProps, 'onLayout'>> };

/** One page of a `TabBody`. */
export const TabView = ({ children, onLayout = () => {} }: TabViewProps) => cloneElement(children, { onLayout });
