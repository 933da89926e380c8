import type { Wine } from '@/api/records/wine';

export const getMyWindow = (wine?: Wine) => wine?.DrinkDates?.find(({ WindowSource }) => WindowSource === 'Personal');
