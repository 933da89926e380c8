import type { OpenAddress } from './types';

export const openAddress: OpenAddress = async (address) => {
  const opened = window.open(address, '_blank');
  // Browsers block a new window some seconds after the press, as after a slow response.
  if (!opened) window.location.assign(address);
  // Otherwise the opened page could navigate the app elsewhere.
  else opened.opener = null;
};
