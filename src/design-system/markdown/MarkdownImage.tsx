import { useState } from 'react';

import { Image } from '../avatars/Image';
import { markdownStyles } from './markdownStyles';

type MarkdownImageProps = { url: string; description: string; width?: number };

/**
 * As wide as the text, with round corners. Icons and logos have a width instead, and keep their corners. The height
 * follows once the image has loaded.
 */
export function MarkdownImage({ url, description, width }: MarkdownImageProps) {
  const [aspectRatio, setAspectRatio] = useState(2);
  return (
    <Image
      accessibilityLabel={description}
      contentFit="contain"
      onLoad={({ source }) => setAspectRatio(source.width / source.height || 2)}
      source={url}
      style={[width ? { width } : markdownStyles.image, { aspectRatio }]}
    />
  );
}
