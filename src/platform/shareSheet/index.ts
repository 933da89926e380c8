import { Share } from 'react-native';

import type { OpenShareSheet } from './types';

/** Android shares nothing but a text, and never tells that its sheet was dismissed. */
export const openShareSheet: OpenShareSheet = async ({ title, url, message }) => {
  try {
    await Share.share({ title, message: message ? `${message}\n${url}` : url }, { dialogTitle: title });
    return 'shared';
  } catch {
    return 'failed';
  }
};
