import type { ReactNode } from 'react';
import { View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { KeyboardDismiss } from '@/design-system/keyboard/KeyboardDismiss';
import { useKeyboardListeners } from '@/design-system/keyboard/useKeyboardListeners';
import { useKeyboardPadding } from '@/design-system/keyboard/useKeyboardPadding';
import { FLEX_STYLE } from '@/design-system/text/containerStyles';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { softKeyboard } from '@/platform/softKeyboard';
import { ACTION_SEARCH_FLOWS, type ActionSearchFlow } from '@/widgets/search/actionSearches/actionSearchFlows';

import { ActionSearchScreenHeader } from './ActionSearchScreenHeader';
import { BarcodeLabelSearchButtons } from './BarcodeLabelSearchButtons';
import { CameraNotice } from './CameraNotice';
import type { CameraResult } from './useCameraResult';

type ActionSearchFrameProps = {
  flow: ActionSearchFlow;
  title: string;
  placeholder: string;
  testID: string;
  search: {
    query: string;
    camera: CameraResult;
    change: (text: string) => void;
    clear: () => void;
    isSuggesting?: boolean;
  };
  onClose: () => void;
  onSubmit: (text: string) => void;
  floatingButton?: ReactNode;
  children: ReactNode;
};

/** Shared layout of the searches that start an action on bottles. */
export function ActionSearchFrame({
  flow,
  title,
  placeholder,
  testID,
  search,
  onClose,
  onSubmit,
  floatingButton,
  children,
}: ActionSearchFrameProps) {
  const { query, camera, change, clear, isSuggesting } = search;
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const path = useAppPathName();
  const { bottom } = useSafeAreaInsets();
  const { isKeyboardOpen } = useKeyboardListeners();
  const keyboardPadding = useKeyboardPadding(0);
  const { route, category } = ACTION_SEARCH_FLOWS[flow];
  const cameraButtons = query ? null : (
    <BarcodeLabelSearchButtons analyticsMeta={{ category, screen_name: route }} flow={flow} />
  );

  return (
    <KeyboardDismiss style={styles.screen}>
      <Animated.View style={[FLEX_STYLE, keyboardPadding]} testID={testID}>
        <ActionSearchScreenHeader
          analyticsMeta={{ category, screen_name: path }}
          flow={flow}
          keyboardAccessory={cameraButtons}
          loadingAutocomplete={isSuggesting}
          onChange={(text) => {
            camera.markTextChanged();
            change(text);
          }}
          onClear={() => {
            camera.markTextChanged();
            clear();
          }}
          onClose={onClose}
          onSubmit={onSubmit}
          placeholder={placeholder}
          query={query}
          screenTitle={title}
          shouldAutofocusInput
        />
        <CameraNotice {...camera} />
        <View style={FLEX_STYLE}>
          {children}
          {floatingButton && (
            <View style={[styles.floating, { bottom: (isKeyboardOpen ? 0 : bottom) + theme.spacing.base }]}>
              {floatingButton}
            </View>
          )}
        </View>
        {(isKeyboardOpen || !softKeyboard.reportsKeyboard) && cameraButtons}
      </Animated.View>
    </KeyboardDismiss>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  screen: { backgroundColor: colors.gray[50], flex: 1 },
  floating: { left: spacing.large, pointerEvents: 'box-none', position: 'absolute', right: spacing.large },
}));
