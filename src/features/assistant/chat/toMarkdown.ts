import { DOUBLE_PARANTHESES_CONTENT, DOUBLE_PARANTHESES_iWINE } from '@/utils/texts/textPatterns';

/** An answer with a link in place of each wine marker, and without the assistant's other remarks. */
export const toMarkdown = (answer: string) =>
  answer.replace(DOUBLE_PARANTHESES_iWINE, '[View]($1)').replace(DOUBLE_PARANTHESES_CONTENT, '');
