import { useNavigation } from 'expo-router';
import { useEffect, useLayoutEffect, useRef } from 'react';
import { useIntl } from 'react-intl';
import { View, type ScrollView } from 'react-native';

import { Screen } from '@/analytics/Screen';
import { ANIMATION_DELAY_MS } from '@/constants/interaction';
import {
  DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT,
  MEDIUM_BOTTOM_SHEET_SNAPPOINT,
  TALLEST_BOTTOM_SHEET_SNAPPOINT,
} from '@/constants/layout';
import { ROUTES } from '@/constants/routes';
import { SheetScrollView } from '@/design-system/sheets/SheetScrollView';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { flag, oneOf, optional, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { SheetNavigation } from '@/navigation/sheets/useSheetOptions';
import { useReduceMotion } from '@/platform/reduceMotion';
import { clearInsights, selectInsightsSelections } from '@/store/assistant/aiSlice';
import { sendInsightsFeedbackThunk } from '@/store/assistant/assistantThunks';
import { snackbarMessages } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { InsightsHeader } from '../InsightsHeader';
import { FeedbackInputControls } from '../rating/FeedbackInputControls';
import { SubmitButton } from '../rating/SubmitButton';
import type { Thumb } from '../rating/useFeedbackRef';
import { useRating } from '../rating/useRating';
import { AnimateEntrance } from './AnimateEntrance';
import { InsightsResponse } from './InsightsResponse';
import { InsightsWines } from './InsightsWines';
import { QuestionsAndAnswers } from './QuestionsAndAnswers';
import { useInsights } from './useInsights';

/** The sheet has its new height by then. */
const FOOTER_DELAY_MS = 300;
/** The comment field has its full height by then, and the sheet is at rest: while it moves, it undoes all scrolling. */
const COMMENT_DELAY_MS = 700;

const routeParams = {
  iWine: integer,
  shouldClearInsights: withDefault(flag, true),
  snapPoint: optional(
    oneOf([MEDIUM_BOTTOM_SHEET_SNAPPOINT, DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT, TALLEST_BOTTOM_SHEET_SNAPPOINT]),
  ),
};

function WineInsights({ iWine, shouldClearInsights, snapPoint }: ReadParams<typeof routeParams>) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const navigation = useNavigation<SheetNavigation>();
  const scrollView = useRef<ScrollView>(null);
  const animated = !useReduceMotion();
  const selections = useAppSelector(selectInsightsSelections);
  const { isAnswered, canRate, error } = useInsights(formatMessage(snackbarMessages.generalError));
  const { controls, pressThumb, submit } = useRating((rating) =>
    dispatch(sendInsightsFeedbackThunk({ iWine, selections, ...rating })).unwrap(),
  );

  // A layout effect, so that insights about another wine are never visible.
  useLayoutEffect(() => {
    if (shouldClearInsights) dispatch(clearInsights());
  }, [dispatch, shouldClearInsights]);

  useEffect(() => {
    if (snapPoint) navigation.setOptions({ snapPoints: [snapPoint] });
  }, [navigation, snapPoint]);

  const resize = (height: string) => navigation.setOptions({ snapPoints: [height] });
  const scrollToTop = () => scrollView.current?.scrollTo({ animated, y: 0 });
  const scrollToBottom = () => scrollView.current?.scrollToEnd({ animated });

  const restart = (height: string) => {
    resize(height);
    dispatch(clearInsights());
  };
  const choose = (thumb: Thumb) => {
    const isChosen = pressThumb(thumb);
    resize(isChosen ? MEDIUM_BOTTOM_SHEET_SNAPPOINT : TALLEST_BOTTOM_SHEET_SNAPPOINT);
    // On small screens the comment field would be off-screen.
    if (isChosen) setTimeout(scrollToBottom, COMMENT_DELAY_MS);
  };

  const isRating = canRate && !!controls.upOrDown;
  const canGoBack = (isAnswered || !!error) && !isRating;
  return (
    <View style={styles.sheet}>
      <InsightsHeader onPressBack={canGoBack ? () => restart(DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT) : undefined} />
      <SheetScrollView contentContainerStyle={styles.scrolled} hasBottomInset={!isRating} ref={scrollView}>
        <View style={styles.content}>
          {!isRating && (
            <>
              <QuestionsAndAnswers
                iWine={iWine}
                onAnswer={() => {
                  resize(TALLEST_BOTTOM_SHEET_SNAPPOINT);
                  scrollToTop();
                }}
                scrollToBottom={scrollToBottom}
                scrollToTop={scrollToTop}
              />
              <InsightsResponse
                error={error}
                onReset={() => restart(MEDIUM_BOTTOM_SHEET_SNAPPOINT)}
                scrollToBottom={scrollToBottom}
              />
              <InsightsWines scrollToTop={scrollToTop} />
            </>
          )}
          {canRate && (
            <AnimateEntrance animationType="flyFadeInFromTop" delay={ANIMATION_DELAY_MS}>
              <FeedbackInputControls
                {...controls}
                onPressThumbsDown={() => choose('down')}
                onPressThumbsUp={() => choose('up')}
              />
            </AnimateEntrance>
          )}
        </View>
      </SheetScrollView>
      {isRating && (
        <AnimateEntrance animationType="fadeIn" delay={FOOTER_DELAY_MS} skipsExit>
          <SubmitButton isSubmitting={controls.isSubmitting} onPress={() => void submit()} />
        </AnimateEntrance>
      )}
    </View>
  );
}

/** Questions about one wine, which the assistant answers. */
export const InsightsScreen = withRouteParams(routeParams, (params) => (
  <Screen key={params.iWine} analyticsMeta={{ iWine: params.iWine }} route={ROUTES.INSIGHTS}>
    <WineInsights {...params} />
  </Screen>
));

const getStyles = themed(({ colors, spacing }) => ({
  sheet: { backgroundColor: colors.surface, flex: 1 },
  scrolled: { padding: spacing.large },
  content: { gap: spacing.large },
}));
