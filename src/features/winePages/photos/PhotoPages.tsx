import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { FlatList, useWindowDimensions, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { LabelImage } from '@/api/records/labelImage';
import { NON_VINTAGE } from '@/constants/bottles';
import { Button } from '@/design-system/buttons/Button';
import { Loading } from '@/design-system/scaffolding/Loading';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useReduceMotion } from '@/platform/reduceMotion';
import { selectUserId } from '@/store/members/usersSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { getVisiblePhoto, clampIndex } from './galleryLayout';
import { GalleryPhoto } from './GalleryPhoto';
import { ThumbnailStrip } from './ThumbnailStrip';

const messages = defineMessages({
  photo: { defaultMessage: 'Photo {number} of {count}', id: 'MqraOCpd' },
  remove: { defaultMessage: 'Remove', id: 'G/yZLul6' },
  report: { defaultMessage: 'Report', id: 'x5Tz6MZH' },
  addImage: { defaultMessage: 'Add Image', id: 'u1ETNe7S' },
  borrowed: { defaultMessage: 'Label borrowed from {vintage}', id: 'vdZYZoWx' },
  nonVintage: { defaultMessage: 'Non-Vintage', id: 'UCQhw66d' },
});

export type PhotoPagesProps = {
  images: readonly LabelImage[];
  /** Of the wine. Photos of its other vintages are marked. */
  vintage?: number;
  /** Covers the photos while one of them is being removed. */
  isLoading: boolean;
  initialScrollIndex: number;
  onPressAddImage: () => void;
  onPressReportImage: (image: LabelImage) => void;
  onPressRemoveImage: (image: LabelImage) => void;
};

export function PhotoPages({
  images,
  vintage,
  isLoading,
  initialScrollIndex,
  onPressAddImage,
  onPressReportImage,
  onPressRemoveImage,
}: PhotoPagesProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { formatMessage } = useIntl();
  const { width } = useWindowDimensions();
  // In browsers the pages don't fill the height automatically.
  const [height, setHeight] = useState(0);
  const { bottom } = useSafeAreaInsets();
  const userId = useAppSelector(selectUserId);
  const isOwn = (image?: LabelImage) => !!userId && image?.iUploadUser === userId;

  const [position, setPosition] = useState(initialScrollIndex);
  const [count, setCount] = useState(images.length);
  if (images.length !== count) {
    setCount(images.length);
    // The member has just added a photo, which is now the first.
    if (images.length > count && isOwn(images[0])) setPosition(0);
  }
  const index = clampIndex(position, images.length);
  const image = images[index]!;

  const pager = useRef<FlatList<LabelImage>>(null);
  const animated = !useReduceMotion();
  const lastOffset = useRef(index * width);
  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { x } = nativeEvent.contentOffset;
    // On a turned tablet, the last photo moves until the pages have their new width.
    if (x === lastOffset.current || Math.abs(nativeEvent.layoutMeasurement.width - width) > 1) return;
    setPosition(getVisiblePhoto(x, lastOffset.current, width));
    lastOffset.current = x;
  };

  const label = (number: number) => formatMessage(messages.photo, { number, count: images.length });
  const isFromOtherVintage = !!image.Vintage && image.Vintage !== vintage;
  const origin = image.Vintage === NON_VINTAGE ? formatMessage(messages.nonVintage) : image.Vintage;

  return (
    <>
      <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)} style={styles.photos}>
        <FlatList
          data={images}
          extraData={height}
          getItemLayout={(_, page) => ({ index: page, length: width, offset: page * width })}
          horizontal
          initialNumToRender={2}
          initialScrollIndex={index}
          // Remounts at the current photo when the width or the number of photos changes.
          key={`${width} ${images.length}`}
          keyExtractor={({ LabelId, ImageName }, page) => `${LabelId || ImageName}-${page}`}
          onScroll={followScroll}
          pagingEnabled
          ref={pager}
          renderItem={({ item, index: page }) => (
            <GalleryPhoto height={height} image={item} label={label(page + 1)} width={width} />
          )}
          scrollEventThrottle={16}
          showsHorizontalScrollIndicator={false}
          // Focusable, so that the keyboard can scroll the pages.
          tabIndex={0}
        />
        {isLoading && <Loading isOnBlack style={styles.loading} />}
        <Button
          buttonColor={theme.colors.gray[900]}
          disabled={isLoading}
          icon={isOwn(image) ? 'XCircle' : 'Flag'}
          label={formatMessage(isOwn(image) ? messages.remove : messages.report)}
          mode="outlined"
          onPress={() => (isOwn(image) ? onPressRemoveImage(image) : onPressReportImage(image))}
          size="sm"
          style={styles.action}
          textColor={theme.colors.white}
        />
      </View>
      <View style={{ paddingBottom: bottom + theme.spacing.large }}>
        <View style={styles.note}>
          <Text color={theme.colors.gray[400]} style={styles.noteText}>
            {isFromOtherVintage ? formatMessage(messages.borrowed, { vintage: origin }) : ''}
          </Text>
        </View>
        <ThumbnailStrip
          disabled={isLoading}
          images={images}
          index={index}
          label={label}
          onPress={(page) => pager.current?.scrollToOffset({ animated, offset: page * width })}
        />
        <View style={styles.add}>
          <View style={containerStyles.maxWidthContainer}>
            <Button
              disabled={isLoading}
              fullwidth
              label={formatMessage(messages.addImage)}
              mode="outlined"
              onPress={onPressAddImage}
              textColor={theme.colors.white}
            />
          </View>
        </View>
      </View>
    </>
  );
}

const ACTION_MARGIN = 18;

const getStyles = themed(({ colors, spacing }) => ({
  photos: { flex: 1 },
  loading: { backgroundColor: `${colors.black}99` },
  action: { bottom: ACTION_MARGIN, position: 'absolute', right: ACTION_MARGIN },
  note: { justifyContent: 'center', minHeight: 40, paddingHorizontal: spacing.large },
  noteText: { textAlign: 'center' },
  add: { paddingHorizontal: spacing.large, paddingTop: spacing.large },
}));
