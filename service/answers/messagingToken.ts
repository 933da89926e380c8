import { createHash } from 'node:crypto';

import type { Member } from '../store/records';

/** With it the member reads the inbox at the messaging service. */
export const messagingToken = ({ iUser, PWHash }: Member) =>
  createHash('sha256').update(`messages:${iUser}:${PWHash}`).digest('hex');
