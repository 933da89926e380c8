import { use } from 'react';
import { useIntl } from 'react-intl';
import { useWindowDimensions, View } from 'react-native';

import { Loading } from '@/design-system/scaffolding/Loading';
import { Text } from '@/design-system/text/Text';
import { configuration } from '@/platform/configuration';
import { defineMessages } from '@/utils/defineMessages';

import { CameraFailure } from '../frame/CameraFailure';
import type { WineCameraStyles } from '../frame/guide/createWineCameraStyles';
import type { RectangularGuide } from '../frame/guide/getRectangularGuide';
import type { GuideHole } from '../frame/guide/useGuideHole';
import { WineCameraBackdrop } from '../frame/guide/WineCameraBackdrop';

const messages = defineMessages({
  helpScan: { defaultMessage: 'Position Quorvel QR or barcode within the frame to scan', id: 'sadL8uzW' },
  helpLabel: {
    defaultMessage: 'Position bottle in good lighting and focus on the label in your viewfinder',
    id: 'A+6Ltg95',
  },
});

/** Larger text would fill the guide on the smallest phones. */
const HELP_SCALE = 1.6;

type SearchCameraBackdropProps = {
  isBarcodeMode: boolean;
  /** A scanned code is being looked up. */
  isBarcodeScanned: boolean;
  rectangularGuide: RectangularGuide;
  hole: GuideHole;
  styles: WineCameraStyles;
};

export function SearchCameraBackdrop(props: SearchCameraBackdropProps) {
  const { isBarcodeMode, isBarcodeScanned, rectangularGuide, hole, styles } = props;
  const { formatMessage } = useIntl();
  const { fontScale } = useWindowDimensions();
  const hasFailed = use(CameraFailure);
  const isDebugging = configuration.features.enableCameraDebug && isBarcodeMode && !isBarcodeScanned;
  return (
    <View style={styles.backdrop}>
      {isBarcodeScanned && <Loading style={styles.loading} />}
      <WineCameraBackdrop hole={hole} rectangle={rectangularGuide} />
      {isDebugging && (
        <View style={styles.cameraDebugGreen}>
          <View style={styles.cameraDebugRed} />
        </View>
      )}
      {!hasFailed && (
        <View style={[isBarcodeMode ? styles.helpScan : styles.helpCam, fontScale > 1 && styles.helpEnlarged]}>
          <Text maxFontSizeMultiplier={HELP_SCALE} style={styles.helpText}>
            {formatMessage(isBarcodeMode ? messages.helpScan : messages.helpLabel)}
          </Text>
        </View>
      )}
    </View>
  );
}
