import { MAX_PORTRAIT_TABLET_WIDTH } from '@/constants/layout';

/** The narrower side of the smallest tablets. */
const TABLET_SIDE = 600;

/** Also depends on the window's width, so that both layouts can be tried on one screen. */
export const getIsTabletDevice = () =>
  window.innerWidth >= TABLET_SIDE && Math.min(screen.width, screen.height) >= TABLET_SIDE;

export const getIsTabletLandscape = () => getIsTabletDevice() && window.innerWidth > MAX_PORTRAIT_TABLET_WIDTH;
