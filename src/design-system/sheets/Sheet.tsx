import BottomSheet, { useBottomSheetInternal, type BottomSheetProps } from '@gorhom/bottom-sheet';
import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  Keyboard,
  StyleSheet,
  useWindowDimensions,
  View,
  type KeyboardEvent,
  type KeyboardMetrics,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { MEDIUM_BOTTOM_SHEET_SNAPPOINT } from '@/constants/layout';
import { browserProps } from '@/platform/browser/browserProps';
import { getScrollPadding } from '@/platform/browser/scrollPadding';
import { UnscrolledFrame } from '@/platform/browser/unscrolledFrame';
import { softKeyboard } from '@/platform/softKeyboard';

import { useGetBottomSheetFooterHeight } from './sheetHeights';

/** Options of a sheet. A screen in it can change them through `navigation.setOptions`. */
export type SheetOptions = Partial<Omit<BottomSheetProps, 'children' | 'onAnimate' | 'onClose'>> & { title?: string };

type SheetProps = {
  options: SheetOptions;
  /** Closes the sheet, which then calls `onExited`. */
  leaving: boolean;
  /** Another sheet or page is above this one. */
  isCovered?: boolean;
  /** The member has closed the sheet: the caller has to remove it. */
  onClose: () => void;
  onExited: () => void;
  children: ReactNode;
};

/** In case the system doesn't report that the keyboard has closed. */
const KEYBOARD_TIMEOUT_MS = 500;

/** Closes the keyboard first: a sheet doesn't notice one that is already open, and would stay behind it. */
function useIsKeyboardClosed() {
  const [isClosed, setIsClosed] = useState(() => !Keyboard.isVisible());
  useEffect(() => {
    if (isClosed) return undefined;
    const finish = () => setIsClosed(true);
    const subscription = Keyboard.addListener('keyboardDidHide', finish);
    const timer = setTimeout(finish, KEYBOARD_TIMEOUT_MS);
    Keyboard.dismiss();
    return () => {
      subscription.remove();
      clearTimeout(timer);
    };
  }, [isClosed]);
  return isClosed;
}

/**
 * The sheet derives the keyboard's height from that of the screen when it opened. After a tablet was turned, and in a
 * window that doesn't fill the screen, its content would have no height, or end behind the keyboard.
 */
function KeyboardHeightInWindow() {
  const { animatedKeyboardState, animatedLayoutState } = useBottomSheetInternal();
  const { bottom } = useSafeAreaInsets();
  const { height: windowHeight } = useWindowDimensions();
  const [keyboard, setKeyboard] = useState<KeyboardMetrics>();

  useEffect(() => {
    const update = ({ endCoordinates }: KeyboardEvent) => setKeyboard(endCoordinates);
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', update),
      Keyboard.addListener('keyboardDidShow', update),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  }, []);

  // Runs after the sheet's own listener, and again if the window's size arrives after the keyboard's events.
  useEffect(() => {
    if (!keyboard) return;
    const height = softKeyboard.getCoveredHeight(keyboard, bottom);
    animatedKeyboardState.modify((state) => {
      'worklet';
      // The sheet subtracts the space below it, and mismeasures that if the window's size arrives after the layout.
      return { ...state, height: height && height + animatedLayoutState.get().containerOffset.bottom };
    });
  }, [animatedKeyboardState, animatedLayoutState, bottom, keyboard, windowHeight]);
  return null;
}

export function Sheet({ options, leaving, isCovered, onClose, onExited, children }: SheetProps) {
  const sheet = useRef<BottomSheet>(null);
  const isKeyboardClosed = useIsKeyboardClosed();
  const footerHeight = useGetBottomSheetFooterHeight();
  const opened = useRef(false);
  const [closed, setClosed] = useState(false);

  const syncSheet = useEffectEvent(() => {
    if (!leaving) {
      if (closed) onClose();
    } else if (closed || !opened.current) {
      onExited();
    } else {
      sheet.current?.forceClose();
    }
  });
  useEffect(() => syncSheet(), [closed, leaving]);

  const { title = 'Sheet', snapPoints = [MEDIUM_BOTTOM_SHEET_SNAPPOINT], index = 0, ...settings } = options;
  return (
    <UnscrolledFrame
      {...browserProps({ role: 'dialog' })}
      aria-hidden={isCovered}
      aria-label={title}
      // Otherwise the content would move to another native parent when the sheet starts to close.
      collapsable={false}
      // VoiceOver's gesture for going back: iPhones have no back key.
      onAccessibilityEscape={settings.enablePanDownToClose ? () => sheet.current?.close() : undefined}
      pointerEvents={leaving ? 'none' : 'box-none'}
      style={[StyleSheet.absoluteFill, getScrollPadding(settings.footerComponent ? footerHeight : 0)]}
    >
      {isKeyboardClosed && (
        <BottomSheet
          {...settings}
          ref={sheet}
          snapPoints={snapPoints}
          // Beyond the last snap point the sheet would stay off-screen. One that fits its content has no snap points.
          index={Array.isArray(snapPoints) ? Math.max(0, Math.min(index, snapPoints.length - 1)) : index}
          onAnimate={() => {
            opened.current = true;
          }}
          onClose={() => setClosed(true)}
        >
          <KeyboardHeightInWindow />
          {/* TalkBack goes by the place of native views: without one for the content, it would read the footer first. */}
          <View collapsable={false} style={styles.content}>
            <View style={settings.enableDynamicSizing ? styles.content : StyleSheet.absoluteFill}>{children}</View>
          </View>
        </BottomSheet>
      )}
    </UnscrolledFrame>
  );
}

/**
 * On phones, a first layout runs before the sheet has a height, and views with `flex` keep the height they get there, as
 * high as their content: lists wouldn't scroll, and footers would be off-screen. So the content is out of the flow, or
 * may shrink where the sheet is as high as its content.
 */
const styles = StyleSheet.create({ content: { flex: 1, flexShrink: 1 } });
