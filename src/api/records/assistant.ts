export type SimilarWine = {
  iMasterFamily: number;
  name: string;
  similarity: string;
  variety: string;
  sub_region: string;
  summary: string;
};

/** Answer of POST `/agent/cellar`. */
export type CellarAgentResponse = {
  /** Markdown as a rule, but any JSON value may come. */
  data: { response: unknown; iAgentConversation: number };
};

/** One entry of a conversation about the cellar, in the order in which its fields travel. */
export type ChatMessage = {
  text: string;
  /** "front-end" for what the app itself says, such as that something went wrong. */
  author: 'user' | 'assistant' | 'front-end';
  iAgentConversation?: number;
  /** UTC, with milliseconds and "Z". */
  timestamp: string;
};

/** Answer of GET `/insights/{iWine}`, `/insights/foodpairing/{iWine}` and `/insights/summary/{iWine}`: Markdown. */
export type InsightsTextResponse = { data: string };

/** Answer of GET `/insights/similar/{iWine}`. */
export type SimilarWinesResponse = { data: SimilarWine[] } | { message: string };
