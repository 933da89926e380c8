import {
  getInsightsFoodPairings,
  getInsightsSimilarWines,
  getInsightsSummarizeWine,
  getInsightsWillILikeThisWine,
  sendCellarAgentFeedback,
  sendFeedbackForFoodPairings,
  sendFeedbackForSimilarWines,
  sendFeedbackForSummarizeWine,
  sendFeedbackForWillILikeThisWine,
  type CellarAgentFeedback,
} from '@/api/assistant';
import { createAppThunk } from '@/store/createAppThunk';

import {
  insightsQuestionsAndAnswersMock,
  primaryInsightsQuestions,
  type InsightsSelection,
} from './model/insightsQuestions';

export const fetchInsightsQuestionsThunk = createAppThunk(
  'ai/fetchInsightsQuestionsThunk',
  async () => insightsQuestionsAndAnswersMock,
);

export const fetchInsightsWillILikeThisWineThunk = createAppThunk(
  'ai/fetchInsightsWillILikeThisWineThunk',
  (iWine: number) => getInsightsWillILikeThisWine({ iWine }),
);
export const fetchInsightsFoodPairingsThunk = createAppThunk('ai/fetchInsightsFoodPairingsThunk', (iWine: number) =>
  getInsightsFoodPairings({ iWine }),
);
export const fetchInsightsSummarizeWineThunk = createAppThunk('ai/fetchInsightsSummarizeWineThunk', (iWine: number) =>
  getInsightsSummarizeWine({ iWine }),
);
export const fetchInsightsSimilarWinesThunk = createAppThunk(
  'ai/fetchInsightsSimilarWinesThunk',
  (wine: { iWine: number; filter?: number }) => getInsightsSimilarWines(wine),
);

const { wiltw, similar, pairings, summary } = primaryInsightsQuestions;

const raters = new Map<string | undefined, typeof sendFeedbackForWillILikeThisWine>([
  [wiltw, sendFeedbackForWillILikeThisWine],
  [similar, sendFeedbackForSimilarWines],
  [pairings, sendFeedbackForFoodPairings],
  [summary, sendFeedbackForSummarizeWine],
]);

type InsightsFeedback = {
  iWine: number;
  thumbsup: 0 | 1;
  feedback: string;
  /** The first one contains the question that was asked. */
  selections: readonly InsightsSelection[];
};

export const sendInsightsFeedbackThunk = createAppThunk(
  'ai/sendInsightsFeedbackThunk',
  async ({ selections, ...rating }: InsightsFeedback) => {
    const response = await raters.get(selections[0]?.response)?.(rating);
    if (response?.data !== 'Feedback added successfully.') throw new Error('Feedback not added successfully.');
    return response;
  },
);

export const sendCellarAgentFeedbackThunk = createAppThunk(
  'ai/sendCellarAgentFeedback',
  async (feedback: CellarAgentFeedback) => {
    await sendCellarAgentFeedback(feedback);
    return { iAgentConversation: feedback.iAgentConversation };
  },
);
