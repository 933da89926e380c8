import { useState } from 'react';

import { Image } from '../avatars/Image';
import { markdownStyles } from './markdownStyles';

type MarkdownImageProps = { url: string; description: string; width?: number };

/** As wide as the text, unless it has a width. The height follows once the image has loaded. */
export function MarkdownImage({ url, description, width }: MarkdownImageProps) {
  const [aspectRatio, setAspectRatio] = useState(2);
  return (
    <Image
      accessibilityLabel={description}
      contentFit="contain"
      onLoad={({ source }) => setAspectRatio(source.width / source.height || 2)}
      source={url}
      style={[markdownStyles.image, { aspectRatio, width }]}
    />
  );
}
