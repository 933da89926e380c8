import { Share } from 'react-native';

import type { OpenShareSheet } from './types';

/** Android shares only text, and doesn't report that its sheet was dismissed. */
export const openShareSheet: OpenShareSheet = async ({ title, url, message }) => {
  try {
    await Share.share({ title, message: message ? `${message}\n${url}` : url }, { dialogTitle: title });
    return 'shared';
  } catch {
    return 'failed';
  }
};
