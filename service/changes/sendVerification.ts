import { randomUUID } from 'node:crypto';

import type { Member } from '../store/records';
import type { Store } from '../store/store';

/** Logs the path of the link instead of sending a mail. Opened in the app, it verifies the e-mail address. */
export function sendVerification({ members }: Store, member: Member, report: (line: string) => void) {
  const token = randomUUID();
  members.put({ ...member, emailTokens: [...member.emailTokens, { token }] });
  report(`Mail to ${member.Email}: /emailvalidate.asp?Token=${token}`);
}
