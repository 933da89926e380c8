import { useState } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { Modal } from '@/design-system/dialogs/Modal';
import { useGoToGiveFeedback } from '@/navigation/webPages/useGoToGiveFeedback';
import { storeReviewPrompt } from '@/platform/storeReview';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { defineMessages } from '@/utils/defineMessages';

import { PRESS_META, VIEW_META } from './storeReviewMeta';
import { reportStoreReviewFailure, useStoreReview } from './useStoreReview';

const messages = defineMessages({
  enjoying: { defaultMessage: 'Enjoying Quorvel?', id: 'yr4gjKUB' },
  enjoyingDescription: {
    defaultMessage: 'We value feedback from our community. Let us know how we are doing.',
    id: 'DDHs8Nat',
  },
  yes: { defaultMessage: "Yes, it's great!", id: 'ZbfuAxmv' },
  no: { defaultMessage: 'Not really', id: 'VvbtiPBo' },
  improve: { defaultMessage: 'How can we improve?', id: 'Lhlwdk57' },
  improveDescription: {
    defaultMessage: "We'd love to hear your thoughts on how we can make Quorvel better for you.",
    id: 'ObKu5Tqw',
  },
  giveFeedback: { defaultMessage: 'Give Feedback', id: '6jDabxQK' },
  noThanks: { defaultMessage: 'No Thanks', id: 'mgZWr0Qx' },
});

async function requestReview() {
  try {
    if (await storeReviewPrompt.canAct()) await withoutForegroundRefresh(storeReviewPrompt.show);
  } catch (error) {
    reportStoreReviewFailure(error);
  }
}

/**
 * Occasionally asks whether the member likes the app. If so, shows the review prompt of the app store, otherwise offers
 * the feedback board.
 */
export function StoreReview() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const { showStoreReview, setShowStoreReview } = useStoreReview();
  const [showFeedback, setShowFeedback] = useState(false);
  const { goToGiveFeedback } = useGoToGiveFeedback();

  const praise = () => {
    setShowStoreReview(false);
    track(EVENTS.PRESS_BUTTON, { ...PRESS_META, entity: ENTITY.BUTTON, label: "Yes, it's great!" });
    void requestReview();
  };

  const criticise = () => {
    setShowStoreReview(false);
    setShowFeedback(true);
    track(EVENTS.PRESS_BUTTON, { ...PRESS_META, entity: ENTITY.BUTTON, label: 'Not really' });
    track(EVENTS.VIEW_MODAL, { ...VIEW_META, entity: ENTITY.MODAL, label: 'How can we improve?' });
  };

  const giveFeedback = () => {
    setShowFeedback(false);
    void goToGiveFeedback();
    track(EVENTS.PRESS_PRIMARY_ACTION, { ...PRESS_META, entity: ENTITY.PRIMARY_ACTION, label: 'Give Feedback' });
  };

  const decline = () => {
    setShowFeedback(false);
    track(EVENTS.PRESS_SECONDARY_ACTION, { ...PRESS_META, entity: ENTITY.SECONDARY_ACTION, label: 'No Thanks' });
  };

  return (
    <>
      <Modal
        description={formatMessage(messages.enjoyingDescription)}
        horizontalButtons={[
          { label: formatMessage(messages.yes), icon: 'ThumbsUp', onPress: praise },
          { label: formatMessage(messages.no), icon: 'ThumbsDown', onPress: criticise },
        ]}
        onPressClose={() => setShowStoreReview(false)}
        title={formatMessage(messages.enjoying)}
        visible={showStoreReview}
      />
      <Modal
        buttons={[
          { label: formatMessage(messages.giveFeedback), icon: 'ArrowSquareIn', onPress: giveFeedback },
          { label: formatMessage(messages.noThanks), mode: 'outlined', onPress: decline },
        ]}
        description={formatMessage(messages.improveDescription)}
        onPressClose={() => setShowFeedback(false)}
        title={formatMessage(messages.improve)}
        visible={showFeedback}
      />
    </>
  );
}
