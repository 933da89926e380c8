import { useState } from 'react';
import { useIntl } from 'react-intl';
import {
  FlatList,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import type { LabelImage } from '@/api/records/labelImage';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { defineMessages } from '@/utils/defineMessages';
import { WineImage } from '@/widgets/wine/identity/WineImage';

import { PaginationDotsBar } from './PaginationDotsBar';

const messages = defineMessages({ photo: { defaultMessage: 'Photo {number} of {count}', id: 'MqraOCpd' } });

const DEFAULT_PAGE_WIDTH = 500;

type WineImagesScrollerProps = {
  images?: Pick<LabelImage, 'LabelId' | 'ImageUrl'>[];
  /** Style of each page. Its `width` must be in points, otherwise 500 is assumed. */
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ViewStyle>;
  onPressImage?: (image: { initialLabelId: number }) => void;
};

export function WineImagesScroller({ images, style, imageStyle, onPressImage }: WineImagesScrollerProps) {
  const { formatMessage } = useIntl();
  const [activeIndex, setActiveIndex] = useState(0);
  const { width } = StyleSheet.flatten(style) ?? {};
  const pageWidth = typeof width === 'number' ? width : DEFAULT_PAGE_WIDTH;

  const followScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
    setActiveIndex(Math.round(nativeEvent.contentOffset.x / pageWidth));

  return (
    <View style={{ width: pageWidth }}>
      <FlatList
        bounces={false}
        data={images}
        decelerationRate="fast"
        getItemLayout={(_, index) => ({ index, length: pageWidth, offset: index * pageWidth })}
        horizontal
        initialNumToRender={2}
        keyExtractor={({ LabelId }) => String(LabelId)}
        onScroll={followScroll}
        pagingEnabled
        renderItem={({ index, item: { LabelId, ImageUrl } }) => (
          <DebouncedPressable
            accessibilityLabel={formatMessage(messages.photo, { number: index + 1, count: images?.length })}
            onPress={onPressImage && (() => onPressImage({ initialLabelId: Number(LabelId) }))}
            opacityEffect={false}
            style={style}
          >
            <WineImage imageStyle={imageStyle as object} style={styles.fill} uri={ImageUrl} />
          </DebouncedPressable>
        )}
        scrollEventThrottle={16}
        showsHorizontalScrollIndicator={false}
        snapToInterval={pageWidth}
        // Focusable, so that the keyboard can scroll it. Pressable photos are focusable themselves.
        tabIndex={onPressImage ? undefined : 0}
      />
      <PaginationDotsBar activeIndex={activeIndex} itemsQty={images?.length} />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { height: '100%', width: '100%' } });
