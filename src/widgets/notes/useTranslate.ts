import { useRef, useState } from 'react';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { CATEGORIES, EVENTS } from '@/constants/analytics';
import { ENGLISH } from '@/constants/locale';
import { translateTastingNote } from '@/api/tastingNotes';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppSelector } from '@/store/store';

import { useTranslationNumberOfLines } from './useTranslationNumberOfLines';

const FAILURE = 'Translation attempt unsuccessful. Please try again. Our team has been notified of this error.';

type TranslateOptions = { text?: string; analyticsMeta?: AnalyticsMeta; initialShouldTruncate?: boolean };

/** Translates a note into the member's language and back. For one text only: change the component's `key` with it. */
export function useTranslate({ text = '', analyticsMeta, initialShouldTruncate }: TranslateOptions) {
  const { track } = useMixpanel();
  const { sendOutcome } = useSnackbar();
  const language = useAppSelector(selectLocale)?.split('-')[0] || ENGLISH;
  const cache = useRef(new Map<string, string>());
  const [translation, setTranslation] = useState('');
  const [isLoading, setIsLoading] = useState(false);
  const { numberOfLines } = useTranslationNumberOfLines({ translation, initialTruncate: initialShouldTruncate });

  const meta = { ...analyticsMeta, usersCurrentLanguage: language, category: CATEGORIES.INTERNATIONALIZATION };

  const fetchTranslation = async () => {
    const [response] = (await translateTastingNote(text, language)) ?? [];
    if (!response?.detectedLanguage) return;
    const { language: from = ENGLISH, score } = response.detectedLanguage;
    track(EVENTS.TRANSLATION_RESPONSE, {
      ...meta,
      translateToLanguage: language,
      translateFromLanguage: from,
      translationScore: String(score),
    });
    const translated = response.translations?.[0]?.text;
    if (!translated) return;
    cache.current.set(language, translated);
    setTranslation(translated);
  };

  const onPressTranslate = async () => {
    if (translation) {
      setTranslation('');
      track(EVENTS.PRESS_UNTRANSLATE, meta);
      return;
    }
    track(EVENTS.PRESS_TRANSLATE, meta);
    const cached = cache.current.get(language);
    if (cached) {
      setTranslation(cached);
      return;
    }
    setIsLoading(true);
    await fetchTranslation().catch(() => sendOutcome({ type: 'error', message: FAILURE }));
    setIsLoading(false);
  };

  return { isLoading, numberOfLines, onPressTranslate, translation: translation || text };
}
