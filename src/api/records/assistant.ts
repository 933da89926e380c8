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
