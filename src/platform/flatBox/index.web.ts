import type { ViewStyle } from 'react-native';

/**
 * For boxes in the rows of long lists, unless something in them is placed by their edges or lies beneath them. React
 * Native Web makes each box a layer of its own, and browsers go through all layers in every frame of a scrolling list.
 */
export const flatBox = { position: 'static', zIndex: 'auto' } as unknown as ViewStyle;
