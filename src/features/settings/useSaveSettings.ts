import { useIntl, type MessageDescriptor } from 'react-intl';

import { useSending } from '@/design-system/forms/useSending';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { useDropOnClosing } from '@/store/drafts/useDropOnClosing';
import type { DraftToSend } from '@/store/drafts/useKeptDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';

type SettingsToSave = {
  texts: Record<'saved' | 'failed', MessageDescriptor>;
  draft: DraftToSend;
};

/** Saves a settings form and shows the outcome. The screen closes after success only. */
export function useSaveSettings({ texts, draft }: SettingsToSave) {
  const { formatMessage } = useIntl();
  const { sendFailure, sendOutcome } = useSnackbar();
  const { status, send } = useSending({ draft, leave: useGoBack() });
  useDropOnClosing(draft, status !== 'idle');

  /** Never rejects. */
  const save = (request: () => Promise<unknown>) =>
    send({
      request,
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(texts.saved) }),
      onFailed: () => sendFailure(texts.failed),
    });
  return { isSaving: status !== 'idle', save };
}
