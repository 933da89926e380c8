import { useAppSelector } from '@/store/store';

import { selectToken } from './authSlice';
import { isSignedIn } from './isSignedIn';

export const useIsSignedIn = () => isSignedIn(useAppSelector(selectToken));
