import { useIntl } from 'react-intl';

import { openExternalUrl } from '@/platform/openExternalUrl';
import { crashReporter } from '@/platform/reports/crashReporter';
import { fetchWebSignInToken } from '@/platform/webSignIn';
import { selectMyProfile } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { describeError } from '@/utils/describeError';
import { isOpenableLink } from '@/utils/links';

import { getRedirectTarget, getSignedInUrl, isServiceLink, type LinkData } from './signedInUrl';

const messages = defineMessages({
  cannotOpen: { id: 'iScal6e2', defaultMessage: 'Unable to open link' },
});

/** The URL that opens the link with the member signed in, or the link itself if that isn't possible. */
async function signIn(link: string, data?: LinkData) {
  const { iUser, Name = '', PWHash = '' } = selectMyProfile(store.getState());
  try {
    if (!iUser || !isServiceLink(link)) return link;
    const token = await fetchWebSignInToken({ name: Name, passwordHash: PWHash });
    return token ? getSignedInUrl(token, getRedirectTarget(link, data)) : link;
  } catch (error) {
    crashReporter.report('useAuthWithHash error', describeError(error).message);
    return link;
  }
}

/** Opens links outside the app; pages of the service with the member signed in. */
export function useLinking() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();

  /** Never rejects. `data` is added to the query of pages that open signed in. */
  const openUrl = async (link: string, data?: LinkData) => {
    try {
      if (!isOpenableLink(link)) throw new Error('Not a web or mail address');
      await openExternalUrl(await signIn(link, data));
    } catch {
      sendMessage({ type: 'error', message: formatMessage(messages.cannotOpen) });
    }
  };

  return { openUrl };
}
