import type { OpenExternalUrl } from './types';

export const openExternalUrl: OpenExternalUrl = async (url) => {
  const opened = window.open(url, '_blank');
  // Browsers block a new window some seconds after the press, as after a slow response.
  if (!opened) window.location.assign(url);
  // Otherwise the opened page could navigate the app elsewhere.
  else opened.opener = null;
};
