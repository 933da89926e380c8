import { useIntl } from 'react-intl';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '@/design-system/buttons/Button';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { defineMessages } from '@/utils/defineMessages';

import { MIN_FOOTER_HEIGHT } from '../guide/getCameraSizes';
import { CameraActionButton } from './CameraActionButton';
import { CameraCaptureCircle } from './CameraCaptureCircle';

const messages = defineMessages({
  retake: { defaultMessage: 'Retake', id: '+ictOG1S' },
  confirm: { defaultMessage: 'Confirm', id: 'N2IrpMDH' },
  select: { defaultMessage: 'Select', id: 'kQAf2d9u' },
  flash: { defaultMessage: 'Flash', id: 'YFu0NTc4' },
});

const SELECT_LABEL = 'select from your photos';
const FLASH_LABEL = 'toggle flash';

export type CameraControlsProps = {
  onSelectPictureFromGallery?: () => void;
  onPressToggleFlash?: () => void;
  onPressTakePicture?: () => void;
  onPressRetakePhoto?: () => void;
  onPressConfirmPhoto?: () => void;
  containerStyle?: StyleProp<ViewStyle>;
  isFlashOn?: boolean;
  isPhotoPreviewVisible?: boolean;
  disableFlash?: boolean;
  disableConfirm?: boolean;
  disableGallery?: boolean;
  disableRetake?: boolean;
  disableCamera?: boolean;
  retakeTextLabel?: string;
};

export function CameraControls({ containerStyle, isPhotoPreviewVisible, ...controls }: CameraControlsProps) {
  const styles = getStyles(useCustomTheme());
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.bar, { paddingBottom: bottom }, containerStyle]}>
      {isPhotoPreviewVisible ? <PreviewControls {...controls} /> : <CaptureControls {...controls} />}
    </View>
  );
}

function PreviewControls(controls: CameraControlsProps) {
  const { colors } = useCustomTheme();
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <View style={styles.choice}>
      <Button
        disabled={controls.disableRetake}
        icon="ArrowUUpLeft"
        label={controls.retakeTextLabel ?? formatMessage(messages.retake)}
        mode="outlined"
        onPress={controls.onPressRetakePhoto}
        style={[styles.column, controls.disableRetake && styles.disabled]}
        textColor={colors.white}
      />
      <Button
        buttonColor={colors.gray[600]}
        disabled={controls.disableConfirm}
        label={formatMessage(messages.confirm)}
        onPress={controls.onPressConfirmPhoto}
        style={[styles.column, controls.disableConfirm && [styles.disabled, styles.filled]]}
      />
    </View>
  );
}

function CaptureControls(controls: CameraControlsProps) {
  const styles = getStyles(useCustomTheme());
  const { formatMessage } = useIntl();
  return (
    <>
      <View style={[styles.column, styles.centred]}>
        <CameraActionButton
          accessibilityLabel={SELECT_LABEL}
          disabled={controls.disableGallery}
          label={formatMessage(messages.select)}
          name="ImagesSquare"
          onPress={controls.onSelectPictureFromGallery}
        />
      </View>
      <View style={[styles.column, styles.centred]}>
        <CameraCaptureCircle disabled={controls.disableCamera} onPress={controls.onPressTakePicture} />
      </View>
      <View style={[styles.column, styles.centred]}>
        <CameraActionButton
          accessibilityLabel={FLASH_LABEL}
          disabled={controls.disableFlash}
          label={formatMessage(messages.flash)}
          name={controls.isFlashOn ? 'Lightning' : 'LightningSlash'}
          onPress={controls.onPressToggleFlash}
        />
      </View>
    </>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  bar: {
    alignItems: 'center',
    backgroundColor: colors.black,
    flexDirection: 'row',
    height: MIN_FOOTER_HEIGHT,
    justifyContent: 'center',
    width: '100%',
    zIndex: 10,
  },
  choice: {
    flexDirection: 'row',
    flexShrink: 1,
    gap: 22,
    justifyContent: 'center',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    paddingHorizontal: spacing.baseAndAHalf,
    width: '100%',
  },
  column: { flex: 1 },
  disabled: { opacity: 0.5 },
  // Otherwise a disabled button would have the theme's colour.
  filled: { backgroundColor: colors.gray[600] },
  centred: { alignItems: 'center' },
}));
