import type { ImageProps, ImageSource } from 'expo-image';
import { Asset } from 'expo-asset';
import { useState, type CSSProperties, type SyntheticEvent } from 'react';
import { View } from 'react-native';

/** What a grey area is, of which phones know the hash alone. */
const GREY = '#f4f4f5';

function toAddress(source: ImageProps['source'] | ImageProps['placeholder']): string | undefined {
  if (typeof source === 'number') return Asset.fromModule(source).uri;
  if (typeof source === 'string') return source;
  return (source as ImageSource | null | undefined)?.uri;
}

function toObjectPosition(position: ImageProps['contentPosition']): string | undefined {
  if (typeof position !== 'object') return position;
  return Object.entries(position).flat().join(' ');
}

/** Without the placeholder, which else would show through a picture that leaves some of its room free. */
function uncover({ currentTarget }: SyntheticEvent<HTMLImageElement>) {
  currentTarget.style.background = 'none';
}

/**
 * A picture is one element here, and its placeholder the ground behind it. In lists that scroll fast, elements that
 * follow upon each other cost more than all else in a row.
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
  const address = toAddress(source);
  const [lost, setLost] = useState<string>();
  // A reused row may come back to it when the connection is there again.
  if (lost && lost !== address) setLost(undefined);
  const ground = toAddress(placeholder);
  const look: CSSProperties = {
    background: ground ? `center / cover url("${ground}")` : placeholder ? GREY : undefined,
    height: '100%',
    inset: 0,
    objectFit: contentFit,
    objectPosition: toObjectPosition(contentPosition),
    position: 'absolute',
    width: '100%',
  };
  return (
    <View {...(rest as object)} style={[{ overflow: 'hidden' }, style as object]}>
      {!address || lost ? (
        <div style={look} />
      ) : (
        <img
          alt={accessibilityLabel ?? ''}
          // A reused row would show its former picture until the new one has loaded.
          key={address}
          loading="lazy"
          onError={() => {
            setLost(address);
            onError?.({ error: address });
          }}
          onLoad={(event) => {
            uncover(event);
            const { naturalHeight: height, naturalWidth: width } = event.currentTarget;
            onLoad?.({ cacheType: 'none', source: { height, mediaType: null, url: address, width } });
          }}
          src={address}
          style={look}
        />
      )}
    </View>
  );
}
