import { useEffect, useRef } from 'react';
import { FlatList, useWindowDimensions } from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { Image } from '@/design-system/avatars/Image';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useReduceMotion } from '@/platform/reduceMotion';

import { getStripOffset, getThumbnailLayout, STRIP_EDGE, THUMBNAIL } from './galleryLayout';

/** Fills the widest phones. */
const MIN_RENDERED = 6;

type ThumbnailStripProps = {
  images: readonly LabelImage[];
  /** Of the visible photo. */
  index: number;
  disabled: boolean;
  /** Screen reader label of a photo, by its number, starting at 1. */
  label: (number: number) => string;
  onPress: (index: number) => void;
};

export function ThumbnailStrip({ images, index, disabled, label, onPress }: ThumbnailStripProps) {
  const styles = getStyles(useCustomTheme());
  const { width } = useWindowDimensions();
  const strip = useRef<FlatList<LabelImage>>(null);
  const lastIndex = useRef(index);
  const animated = !useReduceMotion();

  useEffect(() => {
    if (index === lastIndex.current) return;
    lastIndex.current = index;
    strip.current?.scrollToOffset({ animated, offset: getStripOffset(index, width) });
  }, [animated, index, width]);

  return (
    <FlatList
      contentContainerStyle={styles.strip}
      data={images}
      extraData={index}
      getItemLayout={(_, itemIndex) => getThumbnailLayout(itemIndex)}
      horizontal
      initialNumToRender={Math.max(MIN_RENDERED, index + 1)}
      initialScrollIndex={index}
      keyExtractor={({ LabelId, ImageName }, itemIndex) => `${LabelId || ImageName}-${itemIndex}`}
      ref={strip}
      renderItem={({ item, index: itemIndex }) => (
        <DebouncedPressable
          accessibilityLabel={label(itemIndex + 1)}
          accessibilityState={{ selected: itemIndex === index, disabled }}
          disabled={disabled}
          onPress={() => onPress(itemIndex)}
          style={[styles.thumbnail, itemIndex === index && styles.current]}
        >
          <Image source={{ uri: item.ThumbnailUrl }} style={styles.picture} />
        </DebouncedPressable>
      )}
      showsHorizontalScrollIndicator={false}
      style={styles.list}
    />
  );
}

const getStyles = themed(({ colors }) => ({
  list: { flexGrow: 0 },
  // Centres thumbnails that don't fill the width.
  strip: { flexGrow: 1, justifyContent: 'center', paddingHorizontal: STRIP_EDGE },
  thumbnail: {
    borderColor: colors.black,
    borderRadius: 4,
    borderWidth: 2,
    height: THUMBNAIL.height,
    marginHorizontal: THUMBNAIL.gap / 2,
    opacity: 0.5,
    overflow: 'hidden',
    width: THUMBNAIL.width,
  },
  current: { borderColor: colors.white, opacity: 1 },
  picture: { height: '100%', width: '100%' },
}));
