import { useEffect, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { getMeta } from '@/analytics/getMeta';
import { ROUTES } from '@/constants/routes';
import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { BottomSheetScreenHeader } from '@/design-system/sheets/BottomSheetScreenHeader';
import { FooterButton } from '@/design-system/sheets/footers/FooterButton';
import type { SheetOptions } from '@/design-system/sheets/Sheet';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useClaimedProps, useNonSerializablePropsContext } from '@/navigation/NonSerializablePropsProvider';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { numbers, oneOf, optional, text, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { CustomBottomSheetBackdrop } from '@/design-system/sheets/CustomBottomSheetBackdrop';
import { useSheetOptions } from '@/navigation/sheets/useSheetOptions';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { fetchWineReviewThunk } from '@/store/notes/noteThunks';
import { selectReviewById } from '@/store/notes/reviewsSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useWine } from '@/widgets/wine/useWine';

import { DrinkingLinks } from './DrinkingLinks';
import { LikeDislikeWineInput } from './LikeDislikeWineInput';
import { useConsumedBottles } from './useConsumedBottles';
import { useOpenNoteForm } from './useOpenNoteForm';

const messages = defineMessages({
  title: { id: 'L3n0WyLU', defaultMessage: 'What did you think?' },
  failed: { id: 'nHA/Os+L', defaultMessage: 'Unable to Retrieve Bottles' },
  done: { id: 'JXdbo8Vn', defaultMessage: 'Done' },
  thanks: { id: 'coh2h6fh', defaultMessage: 'Thanks for your feedback!' },
});

const routeParams = {
  wineId: integer,
  iBottles: withDefault(numbers, []),
  iNote: optional(integer),
  showUpdatedBottleDetails: withDefault(oneOf(['true', 'false']), 'true'),
  propsStoreId: optional(text),
};

const sheetOptions: SheetOptions = {
  backdropComponent: CustomBottomSheetBackdrop,
  enablePanDownToClose: true,
  handleIndicatorStyle: undefined,
};

const SUCCESS_MS = 2000;

/** Asks about bottles just drunk. */
export const WhatDidYouThinkSheet = withRouteParams(routeParams, (params) => (
  <QuestionsAboutWine key={params.wineId} {...params} />
));

/** The member's note. Fetched if it isn't in the store: otherwise the sheet would offer to write it again. */
function useReview(iNote: number | undefined) {
  const dispatch = useAppDispatch();
  const review = useAppSelector((state) => (iNote ? selectReviewById(state, iNote) : undefined));
  const isMissing = !!iNote && !review;
  useEffect(() => {
    if (isMissing) void dispatch(fetchWineReviewThunk({ noteId: iNote }));
  }, [dispatch, iNote, isMissing]);
  return review;
}

function QuestionsAboutWine({
  wineId,
  iBottles,
  iNote,
  showUpdatedBottleDetails,
  propsStoreId,
}: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const inset = useColumnInset();
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { claimWhatDidYouThinkSheetProps } = useNonSerializablePropsContext();
  const opener = useClaimedProps(claimWhatDidYouThinkSheetProps, propsStoreId);
  const [hasGivenFeedback, setHasGivenFeedback] = useState(false);
  const [hasDetails, setHasDetails] = useState(false);
  const { bottles, hasFailed, retry } = useConsumedBottles({ wineId, iBottles });
  const review = useReview(iNote);
  // Loads the wine's record, which contains whether the member likes it.
  useWine({ iWine: wineId });
  const [options] = useState(() => ({ ...sheetOptions, title: formatMessage(messages.title) }));
  useSheetOptions(options);

  // Never reset: leaving the details form without saving can set the param to "false" again.
  if (!hasDetails && showUpdatedBottleDetails === 'true') setHasDetails(true);

  const bottleParams = { wineId: String(wineId), iBottles: iBottles.join(',') };
  const withNote = (id: number | undefined) => ({ ...bottleParams, ...(id && { iNote: String(id) }) });

  const openNoteForm = useOpenNoteForm({
    wineId,
    iNote,
    note: review,
    onSaved: () => setHasGivenFeedback(true),
    returnToSheet: (id) =>
      openRoute(
        ROUTES.WHAT_DID_YOU_THINK_SHEET,
        { ...withNote(id), showUpdatedBottleDetails: String(hasDetails) },
        'dismissTo',
      ),
  });

  const finish = () => {
    const hasFeedback = hasGivenFeedback || iNote !== undefined;
    if (hasFeedback) {
      sendMessage({ position: 'top', type: 'success', message: formatMessage(messages.thanks), timeout: SUCCESS_MS });
    }
    if (opener) opener.handleNavigateBack(hasFeedback);
    else goBack();
  };

  const renderQuestions = () => (
    <SheetScrollView contentContainerStyle={[styles.content, inset]}>
      <View style={styles.column}>
        <LikeDislikeWineInput onChange={() => setHasGivenFeedback(true)} wineId={wineId} />
        <DrinkingLinks
          bottleCount={iBottles.length}
          bottles={bottles}
          hasDetails={hasDetails}
          onPressConsumptionNote={() =>
            openRoute(ROUTES.CONSUMPTION_NOTE_SHEET, {
              ...bottleParams,
              consumptionNote: bottles[0]?.ConsumptionNote ?? '',
            })
          }
          onPressDetails={() => openRoute(ROUTES.EDIT_CONSUMED_BOTTLES, withNote(iNote))}
          onPressReview={openNoteForm}
          review={review}
        />
      </View>
    </SheetScrollView>
  );

  return (
    <View style={styles.sheet}>
      <BottomSheetScreenHeader
        analyticsMeta={getMeta(ROUTES.WHAT_DID_YOU_THINK_SHEET)}
        onPressClose={finish}
        style={inset}
        title={formatMessage(messages.title)}
      />
      {bottles.length ? (
        renderQuestions()
      ) : (
        <View style={[styles.sheet, styles.content, inset]}>
          {hasFailed ? (
            <FailedLoad onRetry={retry} size="line" title={formatMessage(messages.failed)} />
          ) : (
            <LoadingSpinner size="card" />
          )}
        </View>
      )}
      <FooterButton label={formatMessage(messages.done)} onPress={finish} style={inset} />
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  content: { paddingVertical: spacing.large },
  column: { gap: spacing.base },
}));
