import { createHash } from 'node:crypto';

import type { Member } from '../store/records';

/** With it the member reads the inbox at the messaging service, after a new password too. */
export const messagingToken = ({ iUser }: Member) => createHash('sha256').update(`messages:${iUser}`).digest('hex');
