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

/** Answer of GET `/insights/similar/{iWine}`, which has a message in place of wines when it knows none. */
export const similarWines = (answer: unknown) => foundWines(answer)?.data ?? [];

const textInData = record({ data: text });

/** The assistant's text about a wine, in Markdown, or its response to a rating. */
export const assistantText = (answer: unknown) => textInData(answer) ?? {};

const reply = record({
  /** Markdown as a rule, but any JSON value may come. */
  response: (value: unknown) => value,
  iAgentConversation: integer,
});
const replyInData = record({ data: reply });

/** Answer of POST `/agent/cellar`. */
export const cellarAgentReply = (answer: unknown) => replyInData(answer)?.data ?? {};
export type CellarAgentResponse = Read<typeof replyInData>;

/** One entry of a conversation about the cellar, in the order in which its fields travel. */
export type ChatMessage = {
  text: string;
  /** "front-end" for what the app itself says, such as that something went wrong. */
  author: 'user' | 'assistant' | 'front-end';
  iAgentConversation?: number;
  /** UTC, with milliseconds and "Z". */
  timestamp: string;
};
