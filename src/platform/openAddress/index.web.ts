import type { OpenAddress } from './types';

export const openAddress: OpenAddress = async (address) => {
  const opened = window.open(address, '_blank');
  // Browsers refuse a new window when the press lies some seconds back, as it does after a slow answer.
  if (!opened) window.location.assign(address);
  // A page that members link to can't lead the app elsewhere.
  else opened.opener = null;
};
