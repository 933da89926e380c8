import { useState } from 'react';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { ScannedCode } from '@/platform/camera/types';
import type { DisplayPreferences } from '@/store/preferences/preferencesState';

import { useGuideHole } from '../frame/guide/useGuideHole';
import { useWineCameraStyles } from '../frame/guide/useWineCameraStyles';
import { StandardCamera } from '../frame/StandardCamera';
import { TakenPhoto } from '../frame/TakenPhoto';
import { useCamera } from '../frame/useCamera';
import { WhenCameraAllowed } from '../frame/WhenCameraAllowed';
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

/** Milliseconds without a camera after a change of mode, so that a new one starts. */
const MODE_PAUSE = 100;

export type SearchCameraMode = DisplayPreferences['searchCameraMode'];

export type SearchCameraHandlers = {
  /** Rejects when the code couldn't be looked up. */
  onBarcodeScanned: (text: string, codeType: string, isUltraWide: boolean) => Promise<ScanOutcome>;
  /** Rejects if the search has failed and the photo is kept for a retry. */
  onConfirmSelectedImage: (form: FormData, source: PhotoSource, isUltraWide: boolean) => Promise<void>;
};

type SearchCameraFrameProps = SearchCameraHandlers & {
  mode: SearchCameraMode;
  onChangeMode: (mode: SearchCameraMode) => void;
  testID: string;
};

const toScan = ({ text, type }: Pick<ScannedCode, 'text' | 'type'>): Scan => ({ text, codeType: type });

/** The camera that finds wines by label and by code. Its handlers do the search. */
export function SearchCameraFrame({ mode, onChangeMode, testID, ...handlers }: SearchCameraFrameProps) {
  const { track } = useMixpanel();
  const meta = { category: CATEGORIES.SEARCH, entity: ENTITY.IMAGE_SEARCH, screen_name: useAppPathName() };
  const isBarcodeMode = mode === 'barcode';
  const { styles, rectangularGuide, headerHeight, footerHeight, captureHeightAndWidthOfView } =
    useWineCameraStyles(isBarcodeMode);
  const hole = useGuideHole(rectangularGuide, isBarcodeMode);

  const state = useCamera();
  const { camera, isGranted, facing, flashMode } = state;
  const [isCameraShown, setIsCameraShown] = useState(true);
  const isUltraWide = getShouldUseUltraWideLens(isBarcodeMode, facing);
  const isFlashDisabled = isBarcodeMode && !isUltraWide;

  useLockPortrait();
  const { isBarcodeScanned, handleCode, handlePhotoCodes } = useCodeScan(({ text, codeType }: Scan) =>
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
    track(EVENTS.PRESS_FLASH, { ...meta, action: ACTIONS.PRESS, label: `camera flash ${flashMode}` });
    state.toggleFlash();
  };

  const isInGuide = (scanningResult: ScannedCode) =>
    isBarcodeInBoundingBoxStandardCamera({ scanningResult, rectangularGuide });

  const renderCamera = () => {
    if (!isCameraShown) return <View style={styles.flex1} />;
    const backdrop = (
      <SearchCameraBackdrop
        hole={hole}
        isBarcodeMode={isBarcodeMode}
        isBarcodeScanned={isBarcodeScanned}
        rectangularGuide={rectangularGuide}
        styles={styles}
      />
    );
    if (isUltraWide) {
      return (
        <UltraWideLensCamera
          flashMode={flashMode}
          onBarcodeScanned={(barcodes) => {
            const [code] = barodesInBoundingBoxUltraWideLens({ barcodes, rectangularGuide });
            if (code) void handleCode(toScan(code));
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
        flashMode={flashMode}
        isBarcodeMode={isBarcodeMode}
        onPhotoScanned={(codes) => handlePhotoCodes(codes.filter(isInGuide).map(toScan))}
        onStandardBarcodeScanned={(code) => {
          if (isInGuide(code)) void handleCode(toScan(code));
        }}
        ref={camera}
      >
        {backdrop}
      </StandardCamera>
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
        flashMode={isFlashDisabled ? 'off' : flashMode}
        footerHeight={footerHeight}
        headerHeight={headerHeight}
        isCameraPermissionGranted={!!isGranted}
        isPhotoPreviewVisible={!!photo}
        onCameraRotate={state.rotate}
        onPressBackMore={() =>
          track(EVENTS.PRESS_BACK, { ...meta, category: CATEGORIES.NAVIGATION, action: ACTIONS.PRESS })
        }
        onPressToggleFlash={toggleFlash}
        styles={styles}
        testID={testID}
      >
        {photo ? (
          <TakenPhoto photo={photo} style={styles.previewImageBackground} />
        ) : (
          <WhenCameraAllowed {...state}>
            {renderCamera()}
            <ModeSwitch mode={mode} onChange={changeMode} styles={styles} />
          </WhenCameraAllowed>
        )}
      </WineImageCameraContainer>
    </>
  );
}
