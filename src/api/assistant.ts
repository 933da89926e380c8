import { NEW_LINE_BREAKS } from '@/utils/texts/textPatterns';

import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { assistantText, cellarAgentReply, similarWines, type ChatMessage } from './records/assistant';

/** The assistant may take longer than the default timeout. */
const longTimeout = { timeout: 60_000 };

type AboutWine = { iWine: number };

const fetchText = (url: string) => readResponse(apiOrFixtureClient.get(url), assistantText);

export const getInsightsWillILikeThisWine = ({ iWine }: AboutWine) => fetchText(path`/insights/${iWine}`);
export const getInsightsFoodPairings = ({ iWine }: AboutWine) => fetchText(path`/insights/foodpairing/${iWine}`);
export const getInsightsSummarizeWine = ({ iWine }: AboutWine) => fetchText(path`/insights/summary/${iWine}`);

/** `filter` is one of `similarWineFilters`. */
export const getInsightsSimilarWines = ({ iWine, filter }: AboutWine & { filter?: number }) =>
  readResponse(
    apiOrFixtureClient.get(path`/insights/similar/${iWine}`, filter === undefined ? {} : { filter }, longTimeout),
    similarWines,
  );

type Rating = { thumbsup: 0 | 1; feedback: string };

const rate = (url: string, { thumbsup, feedback }: Rating) =>
  readResponse(apiOrFixtureClient.post(url, { thumbsup, feedback }), assistantText);

export const sendFeedbackForWillILikeThisWine = ({ iWine, ...rating }: AboutWine & Rating) =>
  rate(path`/insights/${iWine}/feedback`, rating);
export const sendFeedbackForSimilarWines = ({ iWine, ...rating }: AboutWine & Rating) =>
  rate(path`/insights/similar/${iWine}/feedback`, rating);
export const sendFeedbackForFoodPairings = ({ iWine, ...rating }: AboutWine & Rating) =>
  rate(path`/insights/foodpairing/${iWine}/feedback`, rating);
export const sendFeedbackForSummarizeWine = ({ iWine, ...rating }: AboutWine & Rating) =>
  rate(path`/insights/summary/${iWine}/feedback`, rating);

const readReply = (response: unknown) =>
  (typeof response === 'string' ? response : JSON.stringify(response, null, 2)).replace(NEW_LINE_BREAKS, '\n');

/** Without `iAgentConversation`, the prompt starts a new conversation. */
export async function sendCellarAgentPrompt(prompt: { prompt: string; iAgentConversation?: number }) {
  const { response, iAgentConversation } = await readResponse(
    apiOrFixtureClient.post('/agent/cellar', prompt, longTimeout),
    cellarAgentReply,
  );
  return { text: readReply(response ?? ''), iAgentConversation };
}

export type CellarAgentFeedback = Rating & {
  prompt: string;
  history: readonly ChatMessage[];
  iAgentConversation: number | null;
};

export const sendCellarAgentFeedback = (feedback: CellarAgentFeedback) =>
  checkResponse(apiOrFixtureClient.post('/agent/cellar/feedback', feedback));
