import { usePathname } from 'expo-router';

/** The current path: starts with "/", without route groups, with dynamic segments filled in. */
export const useAppPathName = (): string => usePathname();
