import { Children, isValidElement, type ReactNode } from 'react';

/** The texts of all nested children, joined. */
export const getPlainText = (content: ReactNode): string =>
  Children.toArray(content)
    .map((child) => (isValidElement<{ children?: ReactNode }>(child) ? getPlainText(child.props.children) : child))
    .join('');
