import { usePathname } from 'expo-router';

/** The current path: begins with "/", without route groups, with the path's parameters filled in. */
export const useAppPathName = (): string => usePathname();
