import { useAppSelector } from '@/store/store';
import { selectNotesScope } from '@/store/wines/winesSlice';

import { useLoadNotes } from '../useNotes';
import { MemberNotes } from './MemberNotes';
import { ProNotes } from './ProNotes';

type TastingNotesProps = {
  iWine: number;
  /** The list is a screen of its own, and shows what the card that led to it has loaded. */
  isReviewDetailsScreen?: boolean;
  /** The professional review to bring into view. */
  iReview?: number;
};

/** The reviews of one wine, of those whom the member has chosen. */
export function TastingNotes({ iWine, isReviewDetailsScreen = false, iReview }: TastingNotesProps) {
  const scope = useAppSelector(selectNotesScope);
  useLoadNotes({ iWine, reusesLoadedNotes: isReviewDetailsScreen });
  return scope === 'pro' ? (
    <ProNotes iReview={iReview} scrolls={isReviewDetailsScreen} />
  ) : (
    // Another scope begins at its top.
    <MemberNotes iWine={iWine} key={scope} scrolls={isReviewDetailsScreen} />
  );
}
