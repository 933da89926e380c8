import { Image as ExpoImage, type ImageProps } from 'expo-image';

export const Image = (props: ImageProps) => <ExpoImage contentFit="cover" priority="normal" {...props} />;
