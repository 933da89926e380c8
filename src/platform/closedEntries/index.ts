import type { TakeBackClosedEntries } from './types';

export const takeBackClosedEntries: TakeBackClosedEntries = () => {};
