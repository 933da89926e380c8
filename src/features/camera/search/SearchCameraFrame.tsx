import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { Image } from '@/design-system/avatars/Image';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { CameraHandle } from '@/platform/camera/types';
import { useCameraPermission } from '@/platform/camera/useCameraPermission';
import { cleanupImagePath } from '@/platform/imageEditor/cleanupImagePath';
import type { DisplayPreferences } from '@/store/preferences/preferencesState';
import { defineMessages } from '@/utils/defineMessages';

import { CameraPermissionsContent } from '../frame/CameraPermissionsContent';
import { StandardCamera, type Facing, type FlashMode } from '../frame/StandardCamera';
import { useWineCameraStyles } from '../frame/useWineCameraStyles';
import { WineImageCameraContainer } from '../frame/WineImageCameraContainer';
import { STANDARD_CODE_TYPES } from './codes/codeTypes';
import {
  barodesInBoundingBoxUltraWideLens,
  getShouldUseUltraWideLens,
  isBarcodeInBoundingBoxStandardCamera,
} from './codes/deviceCameras';
import { ModeSwitch } from './ModeSwitch';
import { SearchCameraBackdrop } from './SearchCameraBackdrop';
import { SearchImageLoading } from './SearchImageLoading';
import { UltraWideLensCamera } from './ultraWide/UltraWideLensCamera';
import { useCodeScan, type Scan, type ScanOutcome } from './useCodeScan';
import { useLockPortrait } from './useLockPortrait';
import { usePhotoSearch, type PhotoSource } from './usePhotoSearch';

const messages = defineMessages({ yourPhoto: { defaultMessage: 'Your photo', id: 'ojy0Awqd' } });

/** After this many milliseconds without a camera a fresh one starts in the other mode. */
const MODE_PAUSE = 100;

export type SearchCameraMode = DisplayPreferences['searchCameraMode'];

export type SearchCameraHandlers = {
  /** Rejects when the code couldn't be looked up. */
  onBarcodeScanned: (text: string, codeType: string, isUltraWide: boolean) => Promise<ScanOutcome>;
  /** Rejects when the search has failed and the photo stays for another try. */
  onConfirmSelectedImage: (form: FormData, source: PhotoSource, isUltraWide: boolean) => Promise<void>;
};

type SearchCameraFrameProps = SearchCameraHandlers & {
  mode: SearchCameraMode;
  onChangeMode: (mode: SearchCameraMode) => void;
  testID: string;
};

/** The camera that finds wines by label and by code. What it finds is its owner's affair. */
export function SearchCameraFrame({ mode, onChangeMode, testID, ...handlers }: SearchCameraFrameProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const meta = { category: CATEGORIES.SEARCH, entity: ENTITY.IMAGE_SEARCH, screen_name: useAppPathName() };
  const isBarcodeMode = mode === 'barcode';
  const { styles, rectangularGuide, headerHeight, footerHeight, captureHeightAndWidthOfView } =
    useWineCameraStyles(isBarcodeMode);

  const camera = useRef<CameraHandle>(null);
  const { isGranted, requestPermission } = useCameraPermission();
  const [facing, setFacing] = useState<Facing>('back');
  const [flash, setFlash] = useState<FlashMode>('off');
  const [isCameraShown, setIsCameraShown] = useState(true);
  const isUltraWide = getShouldUseUltraWideLens(isBarcodeMode, facing);
  const isFlashDisabled = isBarcodeMode && !isUltraWide;

  useLockPortrait();
  const { isBarcodeScanned, takeCode } = useCodeScan(({ text, codeType }: Scan) =>
    handlers.onBarcodeScanned(text, codeType, isUltraWide),
  );
  const { photo, isSearching, controls } = usePhotoSearch({
    camera,
    search: (form, source) => handlers.onConfirmSelectedImage(form, source, isUltraWide),
  });

  const changeMode = (newMode: SearchCameraMode) => {
    setIsCameraShown(false);
    setTimeout(() => setIsCameraShown(true), MODE_PAUSE);
    onChangeMode(newMode);
    const event =
      newMode === 'barcode'
        ? EVENTS.PRESS_BARCODE_SEARCH_SEGMENTED_CONTROL
        : EVENTS.PRESS_LABEL_SEARCH_SEGMENTED_CONTROL;
    track(event, { ...meta, action: ACTIONS.PRESS });
  };

  const toggleFlash = () => {
    track(EVENTS.PRESS_FLASH, { ...meta, action: ACTIONS.PRESS, label: `camera flash ${flash}` });
    setFlash(flash === 'on' ? 'off' : 'on');
  };

  const renderCamera = () => {
    if (!isCameraShown) return <View style={styles.flex1} />;
    const backdrop = (
      <SearchCameraBackdrop
        isBarcodeMode={isBarcodeMode}
        isBarcodeScanned={isBarcodeScanned}
        rectangularGuide={rectangularGuide}
        styles={styles}
      />
    );
    if (isUltraWide) {
      return (
        <UltraWideLensCamera
          flashMode={flash}
          onBarcodeScanned={(barcodes) => {
            const [code] = barodesInBoundingBoxUltraWideLens({ barcodes, rectangularGuide });
            if (code) void takeCode({ text: code.text, codeType: code.type });
          }}
        >
          {backdrop}
        </UltraWideLensCamera>
      );
    }
    return (
      <StandardCamera
        barcodeTypes={STANDARD_CODE_TYPES}
        facing={facing}
        flashMode={flash}
        isBarcodeMode={isBarcodeMode}
        onStandardBarcodeScanned={(scanningResult) => {
          if (!isBarcodeInBoundingBoxStandardCamera({ scanningResult, rectangularGuide })) return;
          void takeCode({ text: scanningResult.text, codeType: scanningResult.type });
        }}
        ref={camera}
      >
        {backdrop}
      </StandardCamera>
    );
  };

  const renderContent = () => {
    if (photo) {
      return (
        <Image
          accessibilityLabel={formatMessage(messages.yourPhoto)}
          accessibilityRole="image"
          contentFit="cover"
          source={{ uri: cleanupImagePath(photo.uri) }}
          style={styles.previewImageBackground}
        />
      );
    }
    // The system hasn't answered yet.
    if (isGranted === undefined) return <View style={styles.flex1} />;
    if (!isGranted) return <CameraPermissionsContent requestCameraPermissions={requestPermission} />;
    return (
      <>
        {renderCamera()}
        <ModeSwitch mode={mode} onChange={changeMode} styles={styles} />
      </>
    );
  };

  return (
    <>
      <SearchImageLoading visible={isSearching} />
      <WineImageCameraContainer
        {...controls}
        captureHeightAndWidthOfView={captureHeightAndWidthOfView}
        disableCamera={isBarcodeMode || !isGranted}
        disableFlash={isFlashDisabled}
        disableGallery={isBarcodeMode}
        flashMode={isFlashDisabled ? 'off' : flash}
        footerHeight={footerHeight}
        headerHeight={headerHeight}
        isCameraPermissionGranted={!!isGranted}
        isPhotoPreviewVisible={!!photo}
        onCameraRotate={() => setFacing(facing === 'back' ? 'front' : 'back')}
        onPressBackMore={() =>
          track(EVENTS.PRESS_BACK, { ...meta, category: CATEGORIES.NAVIGATION, action: ACTIONS.PRESS })
        }
        onPressToggleFlash={toggleFlash}
        styles={styles}
        testID={testID}
      >
        {renderContent()}
      </WineImageCameraContainer>
    </>
  );
}
