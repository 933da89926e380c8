import { Inter_400Regular } from '@expo-google-fonts/inter/400Regular';
import { Inter_500Medium } from '@expo-google-fonts/inter/500Medium';
import { Inter_600SemiBold } from '@expo-google-fonts/inter/600SemiBold';
import { Inter_700Bold } from '@expo-google-fonts/inter/700Bold';
import { Lora_400Regular_Italic } from '@expo-google-fonts/lora/400Regular_Italic';
import { Lora_600SemiBold } from '@expo-google-fonts/lora/600SemiBold';
import { loadAsync, useFonts } from 'expo-font';
import { useEffect, useState } from 'react';

import { onFontTimeout } from '@/platform/browser/lateFonts';

// The keys are the font families of the theme's typography.
const textFonts = {
  Inter_400Regular,
  Inter_500Medium,
  Inter_600SemiBold,
  Inter_700Bold,
  Lora_600SemiBold,
  Lora_400Regular_Italic,
};
const icons = { QuorvelIcons: require('@/assets/fonts/QuorvelIcons.ttf') };

/** Preloads the fonts while the app starts. `useLoadFonts` returns the result. */
export function startLoadingFonts() {
  void loadAsync({ ...icons, ...textFonts }).catch(() => undefined);
}

/** Waits for the icons, which have no fallback. In browsers, system fonts replace text fonts that load slowly. */
export function useLoadFonts() {
  const [hasIcons, iconError] = useFonts(icons);
  const [hasTextFonts, textError] = useFonts(textFonts);
  const [hasGivenUp, setGivenUp] = useState(false);
  useEffect(() => onFontTimeout(() => setGivenUp(true)), []);
  return [hasIcons && (hasTextFonts || hasGivenUp), iconError ?? textError] as const;
}
