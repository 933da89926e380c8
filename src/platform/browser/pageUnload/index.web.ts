import type { ConfirmPageUnload } from './types';

export const confirmPageUnload: ConfirmPageUnload = (hasDraft) => {
  const handleBeforeUnload = (event: BeforeUnloadEvent) => {
    if (hasDraft()) event.preventDefault();
  };
  window.addEventListener('beforeunload', handleBeforeUnload);
  return () => window.removeEventListener('beforeunload', handleBeforeUnload);
};
