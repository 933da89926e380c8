import { copyText } from '../clipboard';
import type { OpenShareSheet } from './types';

// Only some browsers have a share sheet, most of them on phones.
const hasShareSheet = () => typeof navigator.share === 'function';

export const openShareSheet: OpenShareSheet = async ({ title, url, message }) => {
  try {
    if (!hasShareSheet()) return (await copyText(url)) ? 'copied' : 'failed';
    await navigator.share({ title, url, text: message });
    return 'shared';
  } catch (error) {
    return error instanceof DOMException && error.name === 'AbortError' ? 'dismissed' : 'failed';
  }
};
