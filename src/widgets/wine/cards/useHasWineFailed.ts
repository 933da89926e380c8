import { useAppSelector } from '@/store/store';
import { selectFetchWineStatus } from '@/store/wines/winesSlice';

/** A card with a name never fails: the status is that of the latest fetch, which may have been for another wine. */
export const useHasWineFailed = (wineName?: string) =>
  useAppSelector((state) => !wineName && selectFetchWineStatus(state) === 'failed');
