import { Share } from 'react-native';

import type { OpenShareSheet } from './types';

export const openShareSheet: OpenShareSheet = async ({ title, url, message }) => {
  try {
    const { action } = await Share.share({ title, url, message }, { subject: title });
    return action === Share.dismissedAction ? 'dismissed' : 'shared';
  } catch {
    return 'failed';
  }
};
