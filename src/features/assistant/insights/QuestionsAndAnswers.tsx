import { useEffect, type ReactNode } from 'react';
import { View } from 'react-native';

import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { crashReporter } from '@/platform/reports/crashReporter';
import {
  clearInsights,
  selectInsightsQuestions,
  selectInsightsResponse,
  selectInsightsSelections,
  selectInsightsWineCount,
  selectIsLoadingInsights,
  setInsightsSelections,
} from '@/store/assistant/aiSlice';
import { fetchInsightsQuestionsThunk } from '@/store/assistant/assistantThunks';
import type { InsightsQuestion } from '@/store/assistant/model/insightsQuestions';
import { selectFeatureMemberships } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';

import { BubbleResponse } from '../BubbleResponse';
import { useAskAboutWine } from './useAskAboutWine';

const REPORT_NAME = 'getInsights error';

type QuestionsAndAnswersProps = {
  iWine: number;
  onAnswer: () => void;
  scrollToTop: () => void;
  scrollToBottom: () => void;
};

/** The questions about the wine. Those with a selected answer show only that one. */
export function QuestionsAndAnswers({ iWine, onAnswer, scrollToTop, scrollToBottom }: QuestionsAndAnswersProps) {
  const styles = getStyles(useCustomTheme());
  const dispatch = useAppDispatch();
  const memberships = useAppSelector(selectFeatureMemberships);
  const questions = useAppSelector(selectInsightsQuestions);
  const selections = useAppSelector(selectInsightsSelections);
  const isLoading = useAppSelector(selectIsLoadingInsights);
  const hasResponse = useAppSelector(selectInsightsResponse) !== '';
  const hasWines = useAppSelector(selectInsightsWineCount) > 0;
  const ask = useAskAboutWine(iWine);

  // Still missing if the app couldn't load the member's profile at start-up.
  useEffect(() => {
    if (!questions) void dispatch(fetchInsightsQuestionsThunk());
  }, [dispatch, questions]);

  if (!questions || hasWines) return null;

  const choose = async (level: number, { question }: InsightsQuestion, chosen: InsightsQuestion['answers'][number]) => {
    const earlier = selections.slice(0, level);
    if (selections[level]?.response === chosen.answer) {
      dispatch(clearInsights());
      dispatch(setInsightsSelections(earlier));
      scrollToTop();
      return;
    }
    scrollToBottom();
    const latest = [...earlier, { question, response: chosen.answer }];
    dispatch(setInsightsSelections(latest));
    if (chosen.nextQuestion) return;
    try {
      const answer = await ask(latest);
      if (Array.isArray(answer) ? answer.length : answer?.data) onAnswer();
    } catch (error) {
      crashReporter.report(REPORT_NAME, JSON.stringify({ name: REPORT_NAME, error: describeError(error) }));
    }
  };

  const renderLevel = (node: InsightsQuestion, level: number): ReactNode => {
    const selected = selections[level]?.response;
    const available = node.answers.filter(
      ({ answer, featureMembership }) =>
        (!featureMembership || memberships?.[featureMembership]?.isEnabled) && (!selected || answer === selected),
    );
    const next = selected ? available[0]?.nextQuestion : undefined;
    return (
      <>
        <Text accessibilityRole="header" variant="headlineSmall">
          {node.question}
        </Text>
        <View style={styles.answers}>
          {available.map((answer) => (
            <BubbleResponse
              key={answer.answer}
              disabled={isLoading || hasResponse}
              onPress={() => void choose(level, node, answer)}
              title={answer.answer}
            />
          ))}
        </View>
        {next && renderLevel(next, level + 1)}
      </>
    );
  };

  return <View style={styles.questions}>{renderLevel(questions, 0)}</View>;
}

const getStyles = themed(({ spacing }) => ({
  questions: { gap: spacing.baseAndAHalf },
  answers: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.base },
}));
