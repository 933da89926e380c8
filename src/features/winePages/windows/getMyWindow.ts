import type { Wine } from '@/store/wines/model/mapWineResponse';

/** The window that the member has set for a wine. */
export const getMyWindow = (wine?: Wine) => wine?.DrinkDates?.find(({ WindowSource }) => WindowSource === 'Personal');
