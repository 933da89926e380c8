import { Dimensions } from 'react-native';

/** The widest a content column, a sheet, a card list or a dialog gets; wider windows centre it. */
export const RESPONSIVE_CONTENT_MAX_WIDTH = 700;

/** How far the system's text size may enlarge texts. */
export const MAX_FONT_SCALE = 2.143;

/** Keeps the height of a line whose text isn't known yet. */
export const BLANK_LINE = '\u00A0';

const SMALL_DEVICE_WIDTH = 375;

const { width, height } = Dimensions.get('window');

/** The window as it was at the start. It doesn't follow rotation. */
export const windowLayout = { window: { width, height }, isSmallDevice: width < SMALL_DEVICE_WIDTH };
