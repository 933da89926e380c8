import { createHash } from 'node:crypto';

import type { Member } from '../store/records';

/** Proves to the web site who asks. A new password gives a new one. */
export const passwordHash = ({ iUser, password }: Member) =>
  createHash('sha256').update(`${iUser}:${password}`).digest('hex').slice(0, 32);
