import type { ImageProps } from 'expo-image';

import { Picture } from '@/platform/elements/picture';

/** Gray 100, as a blurhash: needs no file, and stays visible if the image never loads. */
const GREY_AREA = { blurhash: '00S6Pm' };

/** Bundled images are asset numbers on phones, objects with URL and size in browsers. */
const isBundled = (source: ImageProps['source']) =>
  typeof source === 'number' || (typeof source === 'object' && source !== null && 'width' in source);

/**
 * Bundled images have no placeholder: until they load, the background shows. Without a label an image is decorative and
 * hidden from screen readers.
 */
export const Image = (props: ImageProps) => (
  <Picture
    aria-hidden={!props.accessibilityLabel || undefined}
    // In browsers `accessibilityLabel` goes to the `<img>`, but the role to the view around it, which needs a label.
    aria-label={props.accessibilityLabel}
    contentFit="cover"
    placeholder={isBundled(props.source) ? undefined : GREY_AREA}
    placeholderContentFit="cover"
    priority="normal"
    {...props}
  />
);
