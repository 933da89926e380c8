import type { WineReview } from '@/api/records/note';
import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { EVENTS } from '@/constants/analytics';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { useAppDispatch } from '@/store/store';
import { updateWineReviewVoteThunk } from '@/store/notes/noteThunks';

type NoteToVote = { wineId?: number; note: WineReview; meta?: AnalyticsMeta };

/** Adds or removes a helpful vote. Not optimistic: the card changes once the service has accepted it. */
export function useOnPressToggleHelpfulVote({ wineId, note, meta }: NoteToVote) {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();

  const onPressToggleHelpfulVote = useSinglePress(() => {
    if (meta) track(meta.event ?? EVENTS.PRESS_REVIEW_CARD_BUTTON, meta);
    if (!wineId || !note.iNote) return;
    void dispatch(updateWineReviewVoteThunk({ iWine: wineId, iNote: note.iNote, Helpful: note.Helpful ? 0 : 1 }));
  });
  return { onPressToggleHelpfulVote };
}
