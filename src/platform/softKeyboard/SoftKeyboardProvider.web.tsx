import { Fragment } from 'react';

export const SoftKeyboardProvider = Fragment;
