import type { ImageProps } from 'expo-image';

import { Picture } from '@/platform/elements/picture';

/** Grey 100. It needs no file, so it stays where a picture never comes. */
const GREY_AREA = { blurhash: '00S6Pm' };

/** Phones know the app's own pictures by number, browsers by an address together with their size. */
const isBundled = (source: ImageProps['source']) =>
  typeof source === 'number' || (typeof source === 'object' && source !== null && 'width' in source);

/**
 * Pictures that the app brings along show what lies behind them until they have loaded; all others have a placeholder.
 * Without a label a picture is decoration, and screen readers pass over it.
 */
export const Image = (props: ImageProps) => (
  <Picture
    aria-hidden={!props.accessibilityLabel || undefined}
    // Browsers give the first label to the picture, but its role to the box around it.
    aria-label={props.accessibilityLabel}
    contentFit="cover"
    placeholder={isBundled(props.source) ? undefined : GREY_AREA}
    placeholderContentFit="cover"
    priority="normal"
    {...props}
  />
);
