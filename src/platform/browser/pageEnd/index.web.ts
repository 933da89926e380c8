import type { WatchPageEnd } from './types';

export const watchPageEnd: WatchPageEnd = (hasDraft) => {
  const ask = (event: BeforeUnloadEvent) => {
    if (hasDraft()) event.preventDefault();
  };
  window.addEventListener('beforeunload', ask);
  return () => window.removeEventListener('beforeunload', ask);
};
