import { createHash } from 'node:crypto';

import type { Member } from '../store/records';

/** Authorizes the member at the messaging service. Stays valid after a change of password. */
export const messagingToken = ({ iUser }: Member) => createHash('sha256').update(`messages:${iUser}`).digest('hex');
