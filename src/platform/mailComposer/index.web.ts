import { openAddress } from '../openAddress';
import { keepSentRecord } from '../reports/sentRecords';
import type { MailComposer } from './types';

/** Mail addresses take "%20" for a space, not the "+" of forms, and line ends as mails have them. */
const encode = (text: string) => encodeURIComponent(text.replace(/\n/g, '\r\n'));

export const mailComposer: MailComposer = {
  isAvailable: async () => true,
  async compose(mail) {
    const { recipient, subject, body } = mail;
    keepSentRecord('mail', 'compose', mail);
    await openAddress(`mailto:${encode(recipient)}?subject=${encode(subject)}&body=${encode(body)}`).catch(() => {});
  },
};
