import { useIntl, type MessageDescriptor } from 'react-intl';

import { isBusy, useSending } from '@/design-system/forms/useSending';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useDiscardOnClose } from '@/store/drafts/useDiscardOnClose';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';

type SettingsToSave = {
  texts: Record<'saved' | 'failed', MessageDescriptor>;
  draft: DraftToSend;
};

/** Saves a settings form and shows the outcome. The screen closes after success only. */
export function useSaveSettings({ texts, draft }: SettingsToSave) {
  const { formatMessage } = useIntl();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { status, send } = useSending({ draft, leave: useGoBack() });
  useDiscardOnClose(draft, isBusy(status));

  /** Never rejects. */
  const save = (request: () => Promise<unknown>) =>
    send({
      request,
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(texts.saved) }),
      onFailed: () => sendSaveError(texts.failed),
    });
  return { isSaving: isBusy(status), save };
}
