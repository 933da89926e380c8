import { pick } from 'es-toolkit/object/pick';

import type { WineReview } from '@/api/records/note';
import type { Wine } from '@/api/records/wine';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';
import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { ReviewCard } from '@/widgets/wine/socialCards/ReviewCard';

const WINE_FIELDS = [
  'Appellation',
  'Color',
  'Country',
  'Locale',
  'Region',
  'SubRegion',
  'Varietal',
  'Vintage',
  'Wine',
] as const;

type CommentedNoteProps = {
  iWine: number;
  note: WineReview;
  /** May be partial. A note that was fetched alone doesn't name its wine. */
  wine?: Partial<Wine>;
  onAddComment: () => void;
};

export function CommentedNote({ iWine, note, wine, onAddComment }: CommentedNoteProps) {
  const { spacing } = useCustomTheme();
  // On tablets in landscape, the card has a frame, which must not touch the header.
  const isFramed = useIsTabletLandscape();
  const userId = useAppSelector(selectUserId);
  const LabelImages = wine?.LabelImages?.slice(0, 1) ?? note.LabelImages;
  return (
    <ReviewCard
      addCommentActionMenuOverride={onAddComment}
      fullwidth
      isAuthor={!!userId && note.iUser === userId}
      note={{ ...note, ...pick(wine ?? {}, WINE_FIELDS), LabelImages }}
      shouldIgnoreCardPress
      shouldUseWineNavigationPush
      style={isFramed && { marginTop: spacing.large }}
      truncateReview={false}
      wineId={iWine}
    />
  );
}
