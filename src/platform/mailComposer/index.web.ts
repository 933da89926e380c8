import { openExternalUrl } from '../openExternalUrl';
import { logSentRecord } from '../reports/sentRecords';
import type { MailComposer } from './types';

/** `mailto:` URLs need "%20" for a space, not "+", and CRLF as line ends. */
const encode = (text: string) => encodeURIComponent(text.replace(/\n/g, '\r\n'));

export const mailComposer: MailComposer = {
  isAvailable: async () => true,
  async compose(mail) {
    const { recipient, subject, body } = mail;
    logSentRecord('mail', 'compose', mail);
    await openExternalUrl(`mailto:${encode(recipient)}?subject=${encode(subject)}&body=${encode(body)}`).catch(
      () => {},
    );
  },
};
