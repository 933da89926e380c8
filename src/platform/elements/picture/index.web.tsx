import type { ImageProps, ImageSource } from 'expo-image';
import { Asset } from 'expo-asset';
import { useEffect, useEffectEvent, useState, type CSSProperties, type SyntheticEvent } from 'react';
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

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 300_000;

/** A picture that was asked for in vain so many times, and may be waiting for its next try. */
type Loss = { address: string; times: number; isWaiting: boolean };

type LostPictureProps = Pick<Loss, 'times'> & { retry: () => void; look: CSSProperties };

/**
 * Stands in for a picture that didn't come, until the connection is back. A poor one never tells, and some pictures are
 * gone for good: each pause is twice as long as the last.
 */
function LostPicture({ times, retry, look }: LostPictureProps) {
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    const run = () => tryAgain();
    const timer = setTimeout(run, Math.min(FIRST_PAUSE_MS * 2 ** (times - 1), LONGEST_PAUSE_MS));
    window.addEventListener('online', run);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('online', run);
    };
  }, [times]);
  return <div style={look} />;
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
  const [loss, setLoss] = useState<Loss>();
  // A reused row may come back to it when the connection is there again.
  if (loss && loss.address !== address) setLoss(undefined);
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
      {!address && <div style={look} />}
      {address && loss?.isWaiting && (
        <LostPicture look={look} retry={() => setLoss({ ...loss, isWaiting: false })} times={loss.times} />
      )}
      {address && !loss?.isWaiting && (
        <img
          alt={accessibilityLabel ?? ''}
          // A reused row would show its former picture until the new one has loaded.
          key={address}
          loading="lazy"
          onError={() => {
            setLoss({ address, times: (loss?.times ?? 0) + 1, isWaiting: true });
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
