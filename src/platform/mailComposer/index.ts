import { composeAsync, isAvailableAsync } from 'expo-mail-composer';

import type { MailComposer } from './types';

export const mailComposer: MailComposer = {
  isAvailable: isAvailableAsync,
  async compose({ recipient, subject, body }) {
    // Rejects while another mail is being written.
    await composeAsync({ recipients: [recipient], subject, body, isHtml: false }).catch(() => {});
  },
};
