import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { selectMyNotesOfWine } from '@/store/wines/notesOfWine';

/** The member's id. Until the profile has loaded, it is taken from the member's notes of the wine. */
export const useMyId = (wineId: number) =>
  useAppSelector((state) => selectUserId(state) ?? selectMyNotesOfWine(state, wineId)[0]?.iUser);
