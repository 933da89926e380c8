import { randomUUID } from 'node:crypto';

import type { Member } from '../store/records';
import type { Store } from '../store/store';

/** Asks the member to prove the e-mail address. No mail is sent: the path of its link, opened in the app, does the same. */
export function sendVerification({ members }: Store, member: Member, report: (line: string) => void) {
  const token = randomUUID();
  members.put({ ...member, emailTokens: [...member.emailTokens, { token }] });
  report(`Mail to ${member.Email}: /emailvalidate.asp?Token=${token}`);
}
