import type { PageAddress } from './types';

export const pageAddress: PageAddress = { opened: undefined, keepTab: () => {} };
