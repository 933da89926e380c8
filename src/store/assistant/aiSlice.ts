import { createSlice, isAnyOf, isPending, isRejected, type PayloadAction } from '@reduxjs/toolkit';

import type { SimilarWine } from '@/api/records/assistant';
import type { RootState } from '@/store/store';

import {
  fetchInsightsFoodPairingsThunk,
  fetchInsightsQuestionsThunk,
  fetchInsightsSimilarWinesThunk,
  fetchInsightsSummarizeWineThunk,
  fetchInsightsWillILikeThisWineThunk,
  sendCellarAgentFeedbackThunk,
  sendInsightsFeedbackThunk,
} from './assistantThunks';
import type { InsightsQuestion, InsightsSelection } from './model/insightsQuestions';

type AiState = {
  /** The wine of the latest insights request. */
  iWine: number | null;
  wines: SimilarWine[];
  /** Unset before the first answer, false while an answer can be rated. */
  hasSentFeedback?: boolean;
  isLoadingInsights: boolean;
  /** Markdown. */
  response: string;
  error: string;
  selections: InsightsSelection[];
  questions?: InsightsQuestion;
  iAgentConversationsWithRecentFeedback: number[];
  /** The current question or rating. Responses to any other are stale and ignored. */
  currentRequestId?: string;
};

const initialState: AiState = {
  iWine: null,
  wines: [],
  isLoadingInsights: false,
  response: '',
  error: '',
  selections: [],
  iAgentConversationsWithRecentFeedback: [],
};

const SHOWN_WINES = 4;

const FAILED_TEXT = 'Error fetching insights. We have been notified and are working to improve this feature for you.';
const NONE_FOUND_TEXT =
  'No similar wines found. We have been notifiied and are working to improve this feature for you.';

const isCurrent = ({ currentRequestId }: AiState, { meta }: { meta: { requestId: string } }) =>
  currentRequestId === meta.requestId;

const isTextAnswer = isAnyOf(
  fetchInsightsWillILikeThisWineThunk.fulfilled,
  fetchInsightsFoodPairingsThunk.fulfilled,
  fetchInsightsSummarizeWineThunk.fulfilled,
);

const insightsThunks = [
  fetchInsightsWillILikeThisWineThunk,
  fetchInsightsFoodPairingsThunk,
  fetchInsightsSummarizeWineThunk,
  fetchInsightsSimilarWinesThunk,
] as const;

/** Questions to the assistant about a wine, and its answers. */
export const aiSlice = createSlice({
  name: 'ai',
  initialState,
  reducers: {
    clearInsights: ({ questions }) => ({ ...initialState, questions }),
    setInsightsSelections(state, { payload }: PayloadAction<InsightsSelection[]>) {
      state.selections = payload;
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchInsightsQuestionsThunk.fulfilled, (state, { payload }) => {
        state.questions = payload;
      })
      .addCase(fetchInsightsSimilarWinesThunk.fulfilled, (state, action) => {
        if (!isCurrent(state, action)) return;
        const wines = action.payload.slice(0, SHOWN_WINES);
        const areFound = wines.length > 0;
        if (areFound) state.wines = wines;
        state.response = '';
        state.error = areFound ? '' : NONE_FOUND_TEXT;
        state.hasSentFeedback = !areFound;
        state.isLoadingInsights = false;
      })
      .addCase(sendInsightsFeedbackThunk.pending, (state, { meta }) => {
        if (!state.isLoadingInsights) state.currentRequestId = meta.requestId;
      })
      .addCase(sendInsightsFeedbackThunk.fulfilled, (state, action) => {
        if (isCurrent(state, action)) state.hasSentFeedback = true;
      })
      .addCase(sendCellarAgentFeedbackThunk.fulfilled, (state, { payload: { iAgentConversation } }) => {
        if (iAgentConversation) state.iAgentConversationsWithRecentFeedback.push(iAgentConversation);
      })
      .addMatcher(isPending(...insightsThunks), (state, { meta: { arg, requestId } }) => {
        state.currentRequestId = requestId;
        state.iWine = typeof arg === 'number' ? arg : arg.iWine;
        state.isLoadingInsights = true;
      })
      .addMatcher(isTextAnswer, (state, action) => {
        if (!isCurrent(state, action)) return;
        const { data } = action.payload;
        if (data !== undefined) state.response = data;
        state.error = '';
        state.hasSentFeedback = false;
        state.isLoadingInsights = false;
      })
      .addMatcher(isRejected(...insightsThunks), (state, action) => {
        if (!isCurrent(state, action)) return;
        state.response = '';
        state.error = FAILED_TEXT;
        state.isLoadingInsights = false;
      });
  },
});

export const { clearInsights, setInsightsSelections } = aiSlice.actions;

export const selectIsLoadingInsights = ({ ai }: RootState) => ai.isLoadingInsights;
export const selectInsightsError = ({ ai }: RootState) => ai.error;
export const selectInsightsResponse = ({ ai }: RootState) => ai.response;
export const selectHasSentFeedback = ({ ai }: RootState) => ai.hasSentFeedback;
export const selectInsightsWineId = ({ ai }: RootState) => ai.iWine;
export const selectInsightsWineCount = ({ ai }: RootState) => ai.wines.length;
export const selectInsightsWines = ({ ai }: RootState) => ai.wines;
export const selectInsightsSelections = ({ ai }: RootState) => ai.selections;
export const selectInsightsQuestions = ({ ai }: RootState) => ai.questions;
export const selectConversationsWithRecentFeedback = ({ ai }: RootState) => ai.iAgentConversationsWithRecentFeedback;
