import { useAppSelector } from '@/store/store';
import { selectMyNotesOfWine } from '@/store/wines/notesOfWine';

import { useGetYourBottlesList } from '../useGetYourBottlesList';
import { summarizeActivity } from './activityEntries';
import { useActivityLine } from './useActivityLine';

const LATEST = 3;

/** The member's activity on a wine, from the notes and bottles in the store. */
export function useActivityCard(wineId: number) {
  const notes = useAppSelector((state) => selectMyNotesOfWine(state, wineId));
  const { consumed } = useGetYourBottlesList(wineId);
  const summary = summarizeActivity(notes, consumed);
  const getLine = useActivityLine();
  return { ...summary, latestActivities: summary.activity.slice(0, LATEST).flatMap((entry) => getLine(entry) ?? []) };
}
