export type ConversationStarter = {
  id: number;
  title: string;
  /** Prefilled text for the member to complete. Without it, the title itself is sent. */
  autoFill?: string;
};

export const CONVERSATION_STARTERS: readonly ConversationStarter[] = [
  {
    id: 1,
    title: 'What should I drink tonight with ______ ?',
    autoFill: 'What should I drink tonight with ',
  },
  { id: 2, title: 'How many wines do I have from ______ ?', autoFill: 'How many wines do I have from ' },
  { id: 3, title: 'Which wines in my cellar are ready to drink now?' },
  { id: 4, title: 'What is the most valuable wine in my collection?' },
  { id: 5, title: 'Can you suggest a wine flight using my collection?' },
];

/** Origin of a prompt, for analytics. */
export function getPromptType(prompt: string) {
  if (CONVERSATION_STARTERS.some(({ title }) => title === prompt)) return 'conversation_starter';
  const isStarted = CONVERSATION_STARTERS.some(({ autoFill }) => autoFill && prompt.startsWith(autoFill));
  return isStarted ? 'partial_conversation_starter' : 'typed_prompt';
}
