import { useRef, useState } from 'react';
import { Vibration } from 'react-native';

import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeError } from '@/utils/describeError';

/** In milliseconds: as long as the error message is shown. */
const PAUSE_AFTER_FAILURE = 3000;

export type Scan = {
  text: string;
  /** Type of the code, as the camera names it. */
  codeType: string;
};

/** After "unsupported", the camera ignores the code. */
export type ScanOutcome = 'unsupported' | void;

/** Handles one code at a time. Cameras report the same one repeatedly while they see it. */
export function useCodeScan(handle: (scan: Scan) => Promise<ScanOutcome>) {
  const { sendDefaultErrorMessage } = useSnackbar();
  const getIsFocused = useGetIsFocused();
  const runWhenFocused = useRunWhenFocused();
  const [isBarcodeScanned, setIsBarcodeScanned] = useState(false);
  const isBusy = useRef(false);
  /** Time until which each text is ignored. */
  const ignored = useRef(new Map<string, number>());

  const resume = () => {
    isBusy.current = false;
    setIsBarcodeScanned(false);
  };

  const isIgnored = ({ text }: Scan) => (ignored.current.get(text) ?? 0) > Date.now();

  const handleCode = async (scan: Scan) => {
    const { text } = scan;
    // A closed camera keeps scanning while it slides away, and may still be reading a photo.
    if (!getIsFocused()) return;
    if (!text || isBusy.current || isIgnored(scan)) return;
    isBusy.current = true;
    setIsBarcodeScanned(true);
    Vibration.vibrate();
    try {
      if ((await handle(scan)) !== 'unsupported') return;
      ignored.current.set(text, Infinity);
      resume();
    } catch (error) {
      console.warn('The code could not be looked up', describeError(error));
      ignored.current.set(text, Date.now() + PAUSE_AFTER_FAILURE);
      runWhenFocused(sendDefaultErrorMessage);
      resume();
    }
  };

  /**
   * Handles the first code on a photo that isn't ignored, and returns whether there is any code. If all are ignored,
   * retries the first: selecting the photo again shows its message again.
   */
  const handlePhotoCodes = (scans: Scan[]) => {
    const scan = scans.find((one) => !isIgnored(one)) ?? scans[0];
    if (!scan) return false;
    ignored.current.delete(scan.text);
    void handleCode(scan);
    return true;
  };
  return { isBarcodeScanned, handleCode, handlePhotoCodes };
}
