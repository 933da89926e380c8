import type { ImageProps } from 'expo-image';

import { Picture } from '@/platform/elements/picture';

/** Grey 100. It needs no file, so it stays where a picture never comes. */
const GREY_AREA = { blurhash: '00S6Pm' };

/**
 * Pictures that the app brings along come at once; all others have a placeholder. Without a label a picture is
 * decoration, and screen readers pass over it.
 */
export const Image = (props: ImageProps) => (
  <Picture
    aria-hidden={!props.accessibilityLabel || undefined}
    // Browsers give the first label to the picture, but its role to the box around it.
    aria-label={props.accessibilityLabel}
    contentFit="cover"
    placeholder={typeof props.source === 'number' ? undefined : GREY_AREA}
    placeholderContentFit="cover"
    priority="normal"
    {...props}
  />
);
