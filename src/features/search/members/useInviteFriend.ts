import { useIntl } from 'react-intl';

import { openShareSheet } from '@/platform/shareSheet';
import { MOBILE_APP_URL } from '@/platform/webUrls';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { withoutForegroundRefresh } from '@/store/preferences/withoutForegroundRefresh';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  invite: { defaultMessage: 'Invite a Friend', id: 'qvMM9+cb' },
  copied: { defaultMessage: 'Link copied', id: 'zU/q1NoI' },
});

export function useInviteFriend() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const label = formatMessage(messages.invite);

  const inviteFriend = async () => {
    const outcome = await withoutForegroundRefresh(() => openShareSheet({ title: label, url: MOBILE_APP_URL }));
    if (outcome === 'copied') sendMessage({ type: 'success', message: formatMessage(messages.copied) });
    if (outcome === 'failed') console.warn('Error on sharing invite');
  };
  return { label, inviteFriend };
}
