import type { ConfirmPageUnload } from './types';

export const confirmPageUnload: ConfirmPageUnload = (hasDraft) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (hasDraft()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
