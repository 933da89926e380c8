import { createHash } from 'node:crypto';

import type { Member } from '../store/records';

/** Authenticates the member at the web site. Changes with the password. */
export const passwordHash = ({ iUser, password }: Member) =>
  createHash('sha256').update(`${iUser}:${password}`).digest('hex').slice(0, 32);
