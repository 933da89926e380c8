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

/** How the latest question was answered. Screen readers are told as soon as it is. */
export function useInsights(failureText: string) {
  const response = useAppSelector(selectInsightsResponse);
  const wines = useAppSelector(selectInsightsWines);
  const fetchError = useAppSelector(selectInsightsError);
  const isRatingOpen = useAppSelector(selectHasSentFeedback) === false;
  const isAnswered = response !== '' || wines.length > 0;
  // The service can also answer with nothing.
  const error = fetchError || (isRatingOpen && !isAnswered ? failureText : '');

  const announcement = readMarkdown(response) || error || wines.map(({ name }) => name).join('\n');
  const lastAnnouncement = useRef(announcement);
  useEffect(() => {
    if (announcement && announcement !== lastAnnouncement.current) announce({ message: announcement, queue: true });
    lastAnnouncement.current = announcement;
  }, [announcement]);

  return { isAnswered, canRate: isRatingOpen && isAnswered, error };
}
