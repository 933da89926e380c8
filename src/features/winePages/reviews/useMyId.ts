import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { selectMyNotesOfWine } from '@/store/wines/notesOfWine';

/** The member's id. Until the profile is there, the member's own notes of the wine tell it. */
export const useMyId = (wineId: number) =>
  useAppSelector((state) => selectUserId(state) ?? selectMyNotesOfWine(state, wineId)[0]?.iUser);
