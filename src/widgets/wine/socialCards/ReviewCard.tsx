import { useIntl } from 'react-intl';
import type { StyleProp, ViewStyle } from 'react-native';

import type { WineReview } from '@/api/records/note';
import { ENTITY } from '@/constants/analytics';
import { ACTIVITY_POSTS } from '@/constants/activity';
import { ROUTES } from '@/constants/routes';
import { Card } from '@/design-system/cards/Card';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { TastingNoteActionMenuButton } from '@/widgets/notes/TastingNoteActionMenuButton';
import { useTranslate } from '@/widgets/notes/useTranslate';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { getWineThumbnailUrl } from '@/platform/imageUrls';
import { ReadMore } from '@/widgets/members/texts/ReadMore';

import { getWineCardFields } from '../cards/getWineCardFields';
import { SocialCardFooter } from './SocialCardFooter';
import { SocialCardHeader } from './SocialCardHeader';
import { socialCardMessages } from './socialCardMessages';
import { getSocialCardStyles } from './socialCardStyles';
import { WineNameLink } from './WineNameLink';

const TRANSLATE_META = { entity: ENTITY.REVIEW_CARD_BUTTON, label: 'Translate' };

type NoteTextProps = {
  note: WineReview;
  wineId?: number;
  isAuthor?: boolean;
  truncateReview?: boolean;
  disableFooterActions?: boolean;
  /** Replaces the action of "Add Comment" in the menu, and of the comment icon. */
  addCommentActionMenuOverride?: () => void;
};

type ReviewCardProps = NoteTextProps & {
  /** Shown after the member's name, for example "purchased". */
  actionText?: string;
  /** Runs from edge to edge, except on a tablet in landscape. */
  fullwidth?: boolean;
  disableActionMenu?: boolean;
  /** Pushes a new screen, even if the details of another wine are already open. */
  shouldUseWineNavigationPush?: boolean;
  shouldIgnoreCardPress?: boolean;
  isWineInCellar?: boolean;
  onPressCardAnalytics?: (note: { label?: string; iReview: number; iUser?: number; iWine?: number }) => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function ReviewCard({
  note,
  wineId,
  isAuthor = false,
  actionText,
  fullwidth = false,
  truncateReview = true,
  disableActionMenu = false,
  disableFooterActions = false,
  addCommentActionMenuOverride,
  shouldUseWineNavigationPush,
  shouldIgnoreCardPress = false,
  isWineInCellar,
  onPressCardAnalytics,
  style,
  testID,
}: ReviewCardProps) {
  const styles = getSocialCardStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();

  const openComments = () => {
    const { iNote, iUser, iWine, Wine } = note;
    if (!wineId || !iNote) return;
    onPressCardAnalytics?.({ label: Wine, iReview: iNote, iUser, iWine });
    openRoute(ROUTES.TASTING_NOTE_COMMENTS, { iWine: String(wineId), iNote: String(iNote) });
  };

  return (
    <Card
      isResponsive={fullwidth}
      onPress={shouldIgnoreCardPress ? undefined : openComments}
      style={[styles.card, style]}
      testID={testID}
    >
      <SocialCardHeader
        actionText={actionText}
        date={note.TastingDate}
        imageSrc={note.ProfilePhotoUrl}
        isAuthor={isAuthor}
        name={isAuthor ? formatMessage(socialCardMessages.you) : note.Name}
        note={note}
        rating={note.Rating}
        renderActionMenu={
          !disableActionMenu && (
            <TastingNoteActionMenuButton
              addCommentActionMenuOverride={addCommentActionMenuOverride}
              allowComments={!disableFooterActions}
              helpful={!!note.Helpful}
              isAuthor={isAuthor}
              note={note}
              wineId={wineId}
            />
          )
        }
        type={ACTIVITY_POSTS.NOTE}
        wineId={wineId}
      />
      {!!note.Vintage && !!note.Wine && (
        <WineNameLink
          {...getWineCardFields(note)}
          isWineInCellar={isWineInCellar}
          name={note.Wine}
          shouldUseNavigationPush={shouldUseWineNavigationPush}
          variant={ACTIVITY_POSTS.NOTE}
          wineId={note.iWine}
          wineImageUrl={getWineThumbnailUrl(note.LabelImages?.[0]?.FileName)}
        />
      )}
      {/* Keyed by note and text: a recycled row or an edited note must not keep the previous translation. */}
      <NoteText
        addCommentActionMenuOverride={addCommentActionMenuOverride}
        disableFooterActions={disableFooterActions}
        isAuthor={isAuthor}
        key={`${note.iNote} ${note.TastingNotes}`}
        note={note}
        truncateReview={truncateReview}
        wineId={wineId}
      />
    </Card>
  );
}

function NoteText({
  note,
  wineId,
  isAuthor,
  truncateReview,
  disableFooterActions,
  addCommentActionMenuOverride,
}: NoteTextProps) {
  const { translation, numberOfLines, isLoading, onPressTranslate } = useTranslate({
    text: note.TastingNotes,
    analyticsMeta: TRANSLATE_META,
    initialShouldTruncate: truncateReview,
  });
  return (
    <>
      {!!translation && (
        <ReadMore key={translation} numberOfLines={numberOfLines}>
          {translation}
        </ReadMore>
      )}
      {!disableFooterActions && (
        <SocialCardFooter
          isLoadingTranslation={isLoading}
          note={note}
          onAddComment={addCommentActionMenuOverride}
          onPressTranslate={() => void onPressTranslate()}
          userIsOwner={isAuthor}
          wineId={wineId}
        />
      )}
    </>
  );
}
