import { DOUBLE_PARANTHESES_CONTENT, DOUBLE_PARANTHESES_iWINE } from '@/utils/texts/textPatterns';

/** Replaces the markers of wines with links, and removes the assistant's other remarks in double parentheses. */
export const toMarkdown = (answer: string) =>
  answer.replace(DOUBLE_PARANTHESES_iWINE, '[View]($1)').replace(DOUBLE_PARANTHESES_CONTENT, '');
