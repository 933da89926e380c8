import { id, integer, required, withDefault, record, rows, text, type Infer } from '@/utils/parsing/schema';

const similarWine = record({
  iMasterFamily: id,
  name: required(text),
  similarity: withDefault(text, ''),
  variety: withDefault(text, ''),
  sub_region: withDefault(text, ''),
  summary: withDefault(text, ''),
});
export type SimilarWine = Infer<typeof similarWine>;

const foundWines = record({ data: rows(similarWine) });

/** Response of GET `/insights/similar/{iWine}`, which has a message instead of wines if there are none. */
export const similarWines = (response: unknown) => foundWines(response)?.data ?? [];

const textInData = record({ data: text });

/** The assistant's text about a wine, in Markdown, or its response to a rating. */
export const assistantText = (response: unknown) => textInData(response) ?? {};

const reply = record({
  /** Usually Markdown, but may be any JSON value. */
  response: (value: unknown) => value,
  iAgentConversation: integer,
});
const replyInData = record({ data: reply });

/** Response of POST `/agent/cellar`. */
export const cellarAgentReply = (response: unknown) => replyInData(response)?.data ?? {};
export type CellarAgentResponse = Infer<typeof replyInData>;

/** A message of a conversation about the cellar. The fields are sent in this order. */
export type ChatMessage = {
  text: string;
  /** "front-end" for the app's own messages, such as errors. */
  author: 'user' | 'assistant' | 'front-end';
  iAgentConversation?: number;
  /** UTC, with milliseconds and "Z". */
  timestamp: string;
};
