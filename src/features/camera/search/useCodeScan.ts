import { useRef, useState } from 'react';
import { Vibration } from 'react-native';

import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGetIsFocused } from '@/navigation/currentRoute/useGetIsFocused';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { describeFailure } from '@/utils/describeFailure';

/** As long as the message about a failure shows. */
const PAUSE_AFTER_FAILURE = 3000;

export type Scan = {
  text: string;
  /** What the camera calls this kind of code. */
  codeType: string;
};

/** "setAside" for a code that leads nowhere: the camera leaves it alone from then on. */
export type ScanOutcome = 'setAside' | void;

/** Lets one code through at a time. Cameras tell the same one again and again while they see it. */
export function useCodeScan(handle: (scan: Scan) => Promise<ScanOutcome>) {
  const { sendDefaultErrorMessage } = useSnackbar();
  const isFocused = useGetIsFocused();
  const runWhenFocused = useRunWhenFocused();
  const [isBarcodeScanned, setIsBarcodeScanned] = useState(false);
  const isBusy = useRef(false);
  /** Until when each text is ignored. */
  const ignored = useRef(new Map<string, number>());

  const resume = () => {
    isBusy.current = false;
    setIsBarcodeScanned(false);
  };

  const isIgnored = ({ text }: Scan) => (ignored.current.get(text) ?? 0) > Date.now();

  const takeCode = async (scan: Scan) => {
    const { text } = scan;
    // A closed camera goes on looking while it slides away, and may still be reading a photo.
    if (!isFocused()) return;
    if (!text || isBusy.current || isIgnored(scan)) return;
    isBusy.current = true;
    setIsBarcodeScanned(true);
    Vibration.vibrate();
    try {
      if ((await handle(scan)) !== 'setAside') return;
      ignored.current.set(text, Infinity);
      resume();
    } catch (failure) {
      console.warn('The code could not be looked up', describeFailure(failure));
      ignored.current.set(text, Date.now() + PAUSE_AFTER_FAILURE);
      runWhenFocused(sendDefaultErrorMessage);
      resume();
    }
  };

  /**
   * Takes one of the codes on a photo, and tells whether there is any. Whoever chooses the photo again wants another of
   * them, or is told the same again.
   */
  const takeChosenCode = (scans: Scan[]) => {
    const scan = scans.find((one) => !isIgnored(one)) ?? scans[0];
    if (!scan) return false;
    ignored.current.delete(scan.text);
    void takeCode(scan);
    return true;
  };
  return { isBarcodeScanned, takeCode, takeChosenCode };
}
