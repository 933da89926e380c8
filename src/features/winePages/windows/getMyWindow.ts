import type { Wine } from '@/api/records/wine';

/** The window that the member has set for a wine. */
export const getMyWindow = (wine?: Wine) => wine?.DrinkDates?.find(({ WindowSource }) => WindowSource === 'Personal');
