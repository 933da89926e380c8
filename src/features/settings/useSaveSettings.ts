import { useState } from 'react';
import { useIntl, type MessageDescriptor } from 'react-intl';

import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useSnackbar } from '@/store/messages/useSnackbar';

/** Saves a form of settings and says how that went. The screen closes once all is saved, and stays otherwise. */
export function useSaveSettings(texts: Record<'saved' | 'failed', MessageDescriptor>) {
  const { formatMessage } = useIntl();
  const { sendFailure, sendMessage } = useSnackbar();
  const goBack = useGoBack();
  const runOnceInFront = useOnceInFront();
  const [isSaving, setIsSaving] = useState(false);

  /** Resolves with whether the request succeeded; never rejects. */
  const save = async (request: () => Promise<unknown>) => {
    setIsSaving(true);
    try {
      await request();
    } catch {
      setIsSaving(false);
      sendFailure(texts.failed);
      return false;
    }
    runOnceInFront(() => {
      sendMessage({ type: 'info', position: 'top', message: formatMessage(texts.saved) });
      goBack();
    });
    return true;
  };
  return { isSaving, save };
}
