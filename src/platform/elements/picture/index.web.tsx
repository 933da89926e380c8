import type { ImageProps, ImageSource } from 'expo-image';
import { Asset } from 'expo-asset';
import { useState, type CSSProperties, type SyntheticEvent } from 'react';
import { View } from 'react-native';

/** Colour of the grey blurhash placeholder, which only phones decode. */
const GREY = '#f4f4f5';

function toUrl(source: ImageProps['source'] | ImageProps['placeholder']): string | undefined {
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  if (typeof source === 'string') return source;
  return (source as ImageSource | null | undefined)?.uri;
}

function toObjectPosition(position: ImageProps['contentPosition']): string | undefined {
  if (typeof position !== 'object') return position;
  return Object.entries(position).flat().join(' ');
}

/** Removes the placeholder, which would show around a picture that doesn't fill its box. */
function removePlaceholder({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
  currentTarget.style.background = 'none';
}

/**
 * A single `img` with the placeholder as its background. In lists that scroll fast, separate elements for placeholder
 * and picture would cost more than the rest of the row.
 */
export function Picture({
  source,
  placeholder,
  contentFit = 'cover',
  contentPosition,
  onLoad,
  onError,
  accessibilityLabel,
  style,
  placeholderContentFit: _placeholderContentFit,
  priority: _priority,
  recyclingKey: _recyclingKey,
  ...rest
}: ImageProps) {
  const url = toUrl(source);
  const [failedUrl, setFailedUrl] = useState<string>();
  // Forgets the failure, so that a recycled row retries when it shows this picture again.
  if (failedUrl && failedUrl !== url) setFailedUrl(undefined);
  const placeholderUrl = toUrl(placeholder);
  const imageStyle: CSSProperties = {
    background: placeholderUrl ? `center / cover url("${placeholderUrl}")` : placeholder ? GREY : undefined,
    height: '100%',
    inset: 0,
    objectFit: contentFit,
    objectPosition: toObjectPosition(contentPosition),
    position: 'absolute',
    width: '100%',
  };
  return (
    <View {...(rest as object)} style={[{ overflow: 'hidden' }, style as object]}>
      {!url || failedUrl ? (
        <div style={imageStyle} />
      ) : (
        <img
          alt={accessibilityLabel ?? ''}
          // Remounts: a recycled row would show its previous picture until the new one has loaded.
          key={url}
          loading="lazy"
          onError={() => {
            setFailedUrl(url);
            onError?.({ error: url });
          }}
          onLoad={(event) => {
            removePlaceholder(event);
            const { naturalHeight: height, naturalWidth: width } = event.currentTarget;
            onLoad?.({ cacheType: 'none', source: { height, mediaType: null, url, width } });
          }}
          src={url}
          style={imageStyle}
        />
      )}
    </View>
  );
}
