import type { MessageFormatElement } from 'react-intl';

import { ENGLISH_US } from '@/constants/locale';

import english from './en.json';

export type MessageCatalogue = Record<string, MessageFormatElement[]>;

const englishMessages = english as unknown as MessageCatalogue;
const catalogues: Partial<Record<string, MessageCatalogue>> = { en: englishMessages };

export const getLanguage = (tag: string = ENGLISH_US): string => tag.split(/[-_]/)[0] ?? tag;

export const loadLocalizedStrings = (tag: string = ENGLISH_US): MessageCatalogue =>
  catalogues[getLanguage(tag)] ?? englishMessages;
