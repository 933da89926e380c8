import { composeAsync, isAvailableAsync } from 'expo-mail-composer';

import type { MailComposer } from './types';

export const mailComposer: MailComposer = {
  isAvailable: isAvailableAsync,
  async compose({ recipient, subject, body }) {
    await composeAsync({ recipients: [recipient], subject, body, isHtml: false });
  },
};
