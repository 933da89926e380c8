import { createSlice } from '@reduxjs/toolkit';

import type { SimilarWine } from '@/api/records/assistant';
import type { ExperimentalFeature } from '@/constants/profile';

export type InsightsQuestion = {
  question: string;
  answers: { answer: string; featureMembership?: ExperimentalFeature; nextQuestion?: InsightsQuestion }[];
};

export type AiState = {
  /** The wine of the latest insights request. */
  iWine: number | null;
  wines: SimilarWine[];
  /** Unset before the first answer. */
  hasSentFeedback?: boolean;
  isLoadingInsights: boolean;
  /** Markdown. */
  response: string;
  error: string;
  selections: { question: string; response: string }[];
  questions?: InsightsQuestion;
  iAgentConversationsWithRecentFeedback: number[];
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

export const aiSlice = createSlice({ name: 'ai', initialState, reducers: {} });
