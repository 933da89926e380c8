import { cloneElement, type ReactElement } from 'react';
import type { ViewProps } from 'react-native';

type TabViewProps = Pick<ViewProps, 'onLayout'> & { children: ReactElement<Pick<ViewProps, 'onLayout'>> };

export const TabView = ({ children, onLayout = () => {} }: TabViewProps) => cloneElement(children, { onLayout });
