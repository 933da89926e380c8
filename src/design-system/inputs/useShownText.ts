import { useRef, useState } from 'react';

/**
 * The native input owns the text while the member types, so that nothing typed waits for the app. An input that began
 * empty still takes values that arrive before the first keystroke, such as a form filled from the service's answer.
 */
export function useShownText(value: string, alwaysPassByValue: boolean) {
  const [seed, setSeed] = useState(value);
  const [hasTyped, setHasTyped] = useState(false);
  const typed = useRef(value);
  const isFollowing = !seed && !hasTyped;
  const defaultValue = isFollowing ? value : seed;

  return {
    textProps: alwaysPassByValue ? { value } : { defaultValue },
    recordTyping: (text: string) => {
      typed.current = text;
      if (hasTyped) return;
      setHasTyped(true);
      setSeed(defaultValue);
    },
    getText: () => (alwaysPassByValue || isFollowing ? value : typed.current),
  };
}
