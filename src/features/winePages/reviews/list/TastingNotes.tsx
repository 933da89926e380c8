import { useAppSelector } from '@/store/store';
import { selectNotesScope } from '@/store/wines/winesSlice';

import { useLoadNotes } from '../useNotes';
import { MemberNotes } from './MemberNotes';
import { ProNotes } from './ProNotes';

type TastingNotesProps = {
  iWine: number;
  /** In the separate reviews screen, the list itself scrolls and reuses notes that another screen has loaded. */
  isReviewDetailsScreen?: boolean;
  /** The professional review to scroll to. */
  iReview?: number;
};

export function TastingNotes({ iWine, isReviewDetailsScreen = false, iReview }: TastingNotesProps) {
  const scope = useAppSelector(selectNotesScope);
  useLoadNotes({ iWine, reusesLoadedNotes: isReviewDetailsScreen });
  return scope === 'pro' ? (
    <ProNotes iReview={iReview} scrolls={isReviewDetailsScreen} />
  ) : (
    // Remounts for another scope, so that the list starts at the top.
    <MemberNotes iWine={iWine} key={scope} scrolls={isReviewDetailsScreen} />
  );
}
