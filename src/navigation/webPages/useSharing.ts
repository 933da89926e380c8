import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { openShareSheet } from '@/platform/shareSheet';
import { PROFILE_URL, REVIEW_URL, WINE_URL } from '@/platform/webUrls';
import { sendMessage } from '@/store/messages/sendMessage';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { defineMessages } from '@/utils/defineMessages';

import { useReadRoute } from '../currentRoute/useReadRoute';

const SHARE_VARIANT = { PROFILE: 'profile', WINE: 'wine', REVIEW: 'review' } as const;
type ShareVariant = (typeof SHARE_VARIANT)[keyof typeof SHARE_VARIANT];

const messages = defineMessages({
  wine: { id: 'qyriu6J+', defaultMessage: 'Share a Wine' },
  profile: { id: 'YHYPHi8g', defaultMessage: 'Share a Profile' },
  review: { id: 'sUovKwHu', defaultMessage: 'Share a Wine Tasting Note' },
  copied: { defaultMessage: 'Link copied', id: 'zU/q1NoI' },
});

const LINKS = { wine: WINE_URL, profile: PROFILE_URL, review: REVIEW_URL };

type SharedItem = { iWine?: number; iUser?: number; iNote?: number };

type SharingOptions = {
  message?: string;
  wineId?: number;
  profileId?: number;
  reviewId?: number;
};

/** Shares the service's web page of a wine, a member or a tasting note. */
export function useSharing({ message, wineId, profileId, reviewId }: SharingOptions) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const readRoute = useReadRoute();

  const share = async (variant: ShareVariant, id: number, item: SharedItem, containerName?: string) => {
    const properties = {
      category: CATEGORIES.SHARE,
      entity: ENTITY.SHARE,
      screen_name: readRoute().pathName,
      container_name: containerName,
      share_type: variant,
      ...item,
    };
    track(EVENTS.PRESS_SHARE, { ...properties, action: ACTIONS.PRESS });
    const outcome = await withoutForegroundRefresh(() =>
      openShareSheet({ title: formatMessage(messages[variant]), url: `${LINKS[variant]}/${id}`, message }),
    );
    if (outcome === 'copied') sendMessage({ type: 'success', message: formatMessage(messages.copied) });
    track(EVENTS.COMPLETE_SHARE, {
      ...properties,
      action: ACTIONS.COMPLETE,
      did_complete_share: outcome === 'shared' || outcome === 'copied',
    });
  };

  return {
    shareWine: async () => {
      if (wineId) await share(SHARE_VARIANT.WINE, wineId, { iWine: wineId });
    },
    shareProfile: async () => {
      if (profileId) await share(SHARE_VARIANT.PROFILE, profileId, { iUser: profileId });
    },
    shareReview: async ({ containerName }: { containerName?: string } = {}) => {
      if (reviewId) await share(SHARE_VARIANT.REVIEW, reviewId, { iNote: reviewId }, containerName);
    },
  };
}
