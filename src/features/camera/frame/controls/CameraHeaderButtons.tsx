import { ACCESSIBILITY_LABELS } from '@/constants/accessibilityLabels';
import { IconButton } from '@/design-system/pressables/IconButton';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { WineCameraStyles } from '../guide/createWineCameraStyles';

const ICON_SIZE = 26;
const ROTATE_LABEL = 'rotate camera';

type CameraHeaderButtonsProps = {
  styles: Pick<WineCameraStyles, 'cameraRotate' | 'closeButton'>;
  isCameraInUse: boolean;
  onRotate: () => void;
  onClose: () => void;
};

export function CameraHeaderButtons({ styles, isCameraInUse, onRotate, onClose }: CameraHeaderButtonsProps) {
  const { white } = useCustomTheme().colors;
  return (
    <>
      {isCameraInUse && (
        <IconButton
          accessibilityLabel={ROTATE_LABEL}
          color={white}
          isTrailing
          name="CameraRotate"
          onPress={onRotate}
          size={ICON_SIZE}
          style={styles.cameraRotate}
        />
      )}
      <IconButton
        accessibilityLabel={ACCESSIBILITY_LABELS.CLOSE}
        color={white}
        isTrailing
        name="X"
        onPress={onClose}
        size={ICON_SIZE}
        style={styles.closeButton}
      />
    </>
  );
}
