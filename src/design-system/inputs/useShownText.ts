import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';

/**
 * Uncontrolled by default, so that typing never waits for a render. An input that began empty still takes values that
 * arrive before the first keystroke, for example when a form is filled from a response.
 */
export function useShownText(value: string, alwaysPassByValue: boolean) {
  const { fontScale } = useWindowDimensions();
  const [seed, setSeed] = useState(value);
  const [hasTyped, setHasTyped] = useState(false);
  const input = useRef(value);
  const isFollowing = !seed && !hasTyped;
  const defaultValue = isFollowing ? value : seed;

  // When the system's text size changes, phones reset the field to `defaultValue`.
  const restoreTypedText = useEffectEvent(() => {
    if (hasTyped) setSeed(value && input.current);
  });
  useEffect(() => restoreTypedText(), [fontScale]);

  return {
    textProps: alwaysPassByValue ? { value } : { defaultValue },
    recordTyping: (text: string) => {
      input.current = text;
      if (hasTyped) return;
      setHasTyped(true);
      setSeed(defaultValue);
    },
    getText: () => (alwaysPassByValue || isFollowing ? value : input.current),
  };
}
