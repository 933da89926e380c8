import { Image as ExpoImage, type ImageProps } from 'expo-image';

/** Grey 100. It needs no file, so it stays where a picture never comes. */
const GREY_AREA = { blurhash: '00S6Pm' };

/** Pictures that the app brings along come at once; all others have a placeholder. */
export const Image = (props: ImageProps) => (
  <ExpoImage
    contentFit="cover"
    placeholder={typeof props.source === 'number' ? undefined : GREY_AREA}
    placeholderContentFit="cover"
    priority="normal"
    {...props}
  />
);
