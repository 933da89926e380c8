import { useIntl, type MessageDescriptor } from 'react-intl';

import { useSending } from '@/design-system/forms/useSending';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useSnackbar } from '@/store/messages/useSnackbar';

/** Saves a form of settings and says how that went. The screen closes once all is saved, and stays otherwise. */
export function useSaveSettings(texts: Record<'saved' | 'failed', MessageDescriptor>) {
  const { formatMessage } = useIntl();
  const { sendFailure, sendOutcome } = useSnackbar();
  const { status, send } = useSending({ leave: useGoBack() });

  /** Never rejects. */
  const save = (request: () => Promise<unknown>) =>
    send({
      request,
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(texts.saved) }),
      onFailed: () => sendFailure(texts.failed),
    });
  return { isSaving: status !== 'idle', save };
}
