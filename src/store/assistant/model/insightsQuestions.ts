import { ExperimentalFeatures, type ExperimentalFeature } from '@/constants/profile';

export type InsightsQuestion = {
  question: string;
  answers: {
    answer: string;
    /** Offered only to members for whom the feature is on. */
    featureMembership?: ExperimentalFeature;
    nextQuestion?: InsightsQuestion;
  }[];
};

/** The answer that the member chose at one level of the questions. */
export type InsightsSelection = { question: string; response: string };

/** Questions about a wine. The texts label the buttons, and select the request. */
export const primaryInsightsQuestions = {
  wiltw: 'Will I like this?',
  similar: 'Show me similar wines',
  pairings: 'What food pairs well with this?',
  summary: 'Summarize this wine',
} as const;

/** Labels by the code that the request sends as `filter`. */
export const similarWineFilters = {
  1: 'Better price, similar rating',
  2: 'Better rating, similar price',
  3: 'Similar producers',
  4: 'Similar region and grape',
} as const;

const { wiltw, similar, pairings, summary } = primaryInsightsQuestions;

export const insightsQuestionsAndAnswersMock: InsightsQuestion = {
  question: 'What would you like to know?',
  answers: [
    { answer: wiltw },
    { answer: summary },
    { answer: similar, featureMembership: ExperimentalFeatures.TOLVANE_SIMILAR },
    { answer: pairings },
  ],
};
