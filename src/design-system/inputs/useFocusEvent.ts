import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';

type Field = Pick<TextInputProps, 'autoComplete' | 'multiline' | 'placeholder' | 'secureTextEntry'> & {
  value: string;
  analyticsMeta?: AnalyticsMeta;
};

/** Sends "focus text input". Passwords and notes never leave with it. */
export function useFocusEvent({ autoComplete, multiline, placeholder, secureTextEntry, value, analyticsMeta }: Field) {
  const { track } = useMixpanel();
  // "Show password" makes the text readable, not public.
  const [wasSecret, setWasSecret] = useState(secureTextEntry);
  if (secureTextEntry && !wasSecret) setWasSecret(true);
  const isPrivate = wasSecret || multiline || autoComplete?.includes('password');

  return () =>
    track(EVENTS.TEXT_INPUT_FOCUS, {
      category: CATEGORIES.MY_WINES,
      entity: ENTITY.TEXT_INPUT,
      action: ACTIONS.FOCUS,
      label: (!isPrivate && value) || placeholder,
      ...analyticsMeta,
    });
}
