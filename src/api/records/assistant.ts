import { id, integer, needed, or, record, rows, text, type Read } from '@/utils/answers/reading';

const similarWine = record({
  iMasterFamily: id,
  name: needed(text),
  similarity: or(text, ''),
  variety: or(text, ''),
  sub_region: or(text, ''),
  summary: or(text, ''),
});
export type SimilarWine = Read<typeof similarWine>;

const foundWines = record({ data: rows(similarWine) });

/** Response of GET `/insights/similar/{iWine}`, which has a message instead of wines if there are none. */
export const similarWines = (answer: unknown) => foundWines(answer)?.data ?? [];

const textInData = record({ data: text });

/** The assistant's text about a wine, in Markdown, or its response to a rating. */
export const assistantText = (answer: unknown) => textInData(answer) ?? {};

const reply = record({
  /** Usually Markdown, but may be any JSON value. */
  response: (value: unknown) => value,
  iAgentConversation: integer,
});
const replyInData = record({ data: reply });

/** Response of POST `/agent/cellar`. */
export const cellarAgentReply = (answer: unknown) => replyInData(answer)?.data ?? {};
export type CellarAgentResponse = Read<typeof replyInData>;

/** A message of a conversation about the cellar. The fields are sent in this order. */
export type ChatMessage = {
  text: string;
  /** "front-end" for the app's own messages, such as errors. */
  author: 'user' | 'assistant' | 'front-end';
  iAgentConversation?: number;
  /** UTC, with milliseconds and "Z". */
  timestamp: string;
};
