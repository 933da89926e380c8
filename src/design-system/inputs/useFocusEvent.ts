import { useState } from 'react';
import type { TextInputProps } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';

type Field = Pick<TextInputProps, 'autoComplete' | 'multiline' | 'placeholder' | 'secureTextEntry'> & {
  value: string;
  analyticsMeta?: AnalyticsMeta;
};

/** Tracks the focus event, without the text of passwords and notes. */
export function useFocusEvent({ autoComplete, multiline, placeholder, secureTextEntry, value, analyticsMeta }: Field) {
  const { track } = useMixpanel();
  // "Show password" turns `secureTextEntry` off, but the text stays private.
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
