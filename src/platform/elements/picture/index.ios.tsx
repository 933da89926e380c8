import { Image, type ImageProps } from 'expo-image';
import { useRef, type RefObject } from 'react';

import { watchConnection } from '@/platform/network';

/** Images that failed to load. */
const failed = new Set<RefObject<Image | null>>();

// Only Android's image library retries automatically: a screen that stays mounted would never show them.
watchConnection((isConnected) => {
  if (!isConnected) return;
  const images = [...failed];
  failed.clear();
  // Empty refs are of images that have unmounted.
  for (const { current } of images) void current?.reloadAsync();
});

export function Picture({ onError, ...rest }: ImageProps) {
  const image = useRef<Image>(null);
  return (
    <Image
      // VoiceOver skips pictures without it, whatever their label.
      accessible={!!rest.accessibilityLabel}
      {...rest}
      onError={(event) => {
        failed.add(image);
        onError?.(event);
      }}
      ref={image}
    />
  );
}
