import { useEffect, useEffectEvent, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { crashReporter } from '@/platform/reports/crashReporter';
import { storeReviewPrompt } from '@/platform/storeReview';
import { describeError } from '@/utils/describeError';

import { claimReviewPrompt } from './reviewSchedule';
import { VIEW_META } from './storeReviewMeta';

/** Lets the member first do what they opened the app for. */
const DELAY_MS = 6000;

export const reportStoreReviewFailure = (error: unknown) =>
  crashReporter.report('StoreReview error', JSON.stringify(describeError(error)));

/** Checks on mount whether to ask the member how they like the app. */
export function useStoreReview() {
  const { track } = useMixpanel();
  const [showStoreReview, setShowStoreReview] = useState(false);

  const show = useEffectEvent(() => {
    setShowStoreReview(true);
    track(EVENTS.VIEW_MODAL, { ...VIEW_META, entity: ENTITY.MODAL, label: 'Enjoying Quorvel?' });
  });

  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    let isOpen = true;
    const check = async () => {
      if (!(await storeReviewPrompt.isAvailable()) || !(await claimReviewPrompt())) return;
      if (isOpen) timer = setTimeout(show, DELAY_MS);
    };
    check().catch(reportStoreReviewFailure);
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, []);

  return { showStoreReview, setShowStoreReview };
}
