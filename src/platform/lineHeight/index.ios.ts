/**
 * iOS drops the last line of a text that is too high by a millionth, and React Native's rounding makes many frames that
 * much too low. Frames are a whole number of pixels high, so slightly lower lines always fit.
 */
export const LINE_HEIGHT_REDUCTION = 0.01;
