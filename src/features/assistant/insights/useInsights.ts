import { useEffect, useRef } from 'react';

import { readMarkdown } from '@/design-system/markdown/readMarkdown';
import { announce } from '@/design-system/text/announce';
import {
  selectHasSentFeedback,
  selectInsightsError,
  selectInsightsResponse,
  selectInsightsWines,
} from '@/store/assistant/aiSlice';
import { useAppSelector } from '@/store/store';

/** Result of the latest question, which is also announced to screen readers. */
export function useInsights(failureText: string) {
  const response = useAppSelector(selectInsightsResponse);
  const wines = useAppSelector(selectInsightsWines);
  const fetchError = useAppSelector(selectInsightsError);
  const isRatingOpen = useAppSelector(selectHasSentFeedback) === false;
  const isAnswered = response !== '' || wines.length > 0;
  // An empty response counts as a failure.
  const error = fetchError || (isRatingOpen && !isAnswered ? failureText : '');

  const announcement = readMarkdown(response) || error || wines.map(({ name }) => name).join('\n');
  const lastAnnouncement = useRef(announcement);
  useEffect(() => {
    if (announcement && announcement !== lastAnnouncement.current) announce({ message: announcement, queue: true });
    lastAnnouncement.current = announcement;
  }, [announcement]);

  return { isAnswered, canRate: isRatingOpen && isAnswered, error };
}
