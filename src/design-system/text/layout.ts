import { Dimensions } from 'react-native';

/** Maximum width of a content column, a sheet, a card list or a dialog; they are centred in wider windows. */
export const RESPONSIVE_CONTENT_MAX_WIDTH = 700;

/** Maximum factor by which the system's text size enlarges texts. */
export const MAX_FONT_SCALE = 2.143;

/** Placeholder that keeps the height of a line whose text isn't loaded yet. */
export const BLANK_LINE = '\u00A0';

const SMALL_DEVICE_WIDTH = 375;

const { width, height } = Dimensions.get('window');

/** Read once, at first use: it doesn't follow rotation. */
export const windowLayout = { window: { width, height }, isSmallDevice: width < SMALL_DEVICE_WIDTH };
