import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { Image } from '@/design-system/avatars/Image';
import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { Button } from '@/design-system/buttons/Button';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { Picture } from '@/platform/imageEditor/types';

import { CameraControls } from '../frame/controls/CameraControls';
import { ImageBackdrop } from './ImageBackdrop';
import { photoMessages } from './photoMessages';
import { useCircleCrop } from './useCircleCrop';
import { useUploadProfilePhoto } from './useUploadProfilePhoto';

type ImagePreviewProps = {
  image: Picture;
  /** Runs if the file is missing or isn't an image. */
  onUnreadable: () => void;
};

/** Lets the member crop a profile photo, and uploads it once they confirm. */
export function ImagePreview({ image, onUnreadable }: ImagePreviewProps) {
  const theme = useCustomTheme();
  const { white } = theme.colors;
  const styles = getStyles(theme);
  const { bottom } = useSafeAreaInsets();
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const meta = {
    category: CATEGORIES.MY_PROFILE,
    action: ACTIONS.PRESS,
    entity: ENTITY.BUTTON,
    screen_name: useAppPathName(),
  };
  const [isSaved, setIsSaved] = useState(false);
  const { frame, onLayout, gesture, photoSize, photoStyle, getCrop } = useCircleCrop(image, isSaved);
  const { isUploading, upload } = useUploadProfilePhoto();

  const save = () => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      ...meta,
      label: 'Save (but user still needs to change/confirm changes in next step)',
    });
    setIsSaved(true);
  };
  const change = () => {
    track(EVENTS.PRESS_BACK, { ...meta, label: 'Change (user pressed save, but decided to change the image)' });
    setIsSaved(false);
  };
  const confirm = () => {
    const crop = getCrop();
    if (!crop) return;
    track(EVENTS.SUBMIT_PROFILE_IMAGE, meta);
    void upload(image, crop);
  };

  return (
    <>
      <View onLayout={onLayout} style={styles.area} testID="crop-area">
        {frame && (
          <GestureDetector gesture={gesture}>
            <View style={styles.surface}>
              <Animated.View style={[photoSize, photoStyle]}>
                <Image onError={onUnreadable} source={{ uri: image.uri }} style={StyleSheet.absoluteFill} />
              </Animated.View>
              <ImageBackdrop frame={frame} isSavePressed={isSaved} />
            </View>
          </GestureDetector>
        )}
        {!isSaved && (
          <Text color={white} maxFontSizeMultiplier={1.2} style={styles.hint} variant="headlineSmall">
            {formatMessage(photoMessages.hint)}
          </Text>
        )}
        {isUploading && <ActivityIndicator color={white} size="large" style={styles.uploading} />}
      </View>
      <View style={[styles.footer, { marginBottom: bottom }, isSaved && styles.lastStep]}>
        {isSaved ? (
          <CameraControls
            containerStyle={styles.controls}
            disableConfirm={isUploading}
            disableRetake={isUploading}
            isPhotoPreviewVisible
            onPressConfirmPhoto={confirm}
            onPressRetakePhoto={change}
            retakeTextLabel={formatMessage(photoMessages.change)}
          />
        ) : (
          <Button
            fullwidth
            label={formatMessage(photoMessages.save)}
            onPress={save}
            style={styles.save}
            testID="savePicture"
          />
        )}
      </View>
    </>
  );
}

const getStyles = themed(({ colors }) => ({
  area: { flex: 1, overflow: 'hidden' },
  surface: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  hint: { pointerEvents: 'none', position: 'absolute', textAlign: 'center', top: 5, width: '100%' },
  uploading: { ...StyleSheet.absoluteFill, backgroundColor: `${colors.black}cc` },
  footer: { flexDirection: 'row', height: 130, justifyContent: 'center', padding: 20, paddingBottom: 0 },
  // The footer has the inset already.
  controls: { height: 100, paddingBottom: 0 },
  lastStep: { paddingHorizontal: 0, top: 13 },
  save: { alignSelf: 'flex-start', maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH },
}));
