import { Fragment } from 'react';

/**
 * Only Android needs the keyboard package's provider. On iPhones, it would replace the delegate of focused fields,
 * which could then ignore what is typed.
 */
export const SoftKeyboardProvider = Fragment;
