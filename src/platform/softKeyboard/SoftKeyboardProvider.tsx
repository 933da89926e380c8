import { Fragment } from 'react';

/** Only Android needs that of the package: on iPhones, it breaks focused fields, and isn't needed for the events. */
export const SoftKeyboardProvider = Fragment;
