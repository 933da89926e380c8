import type { ViewStyle } from 'react-native';

/** Phones tell by themselves which boxes only place others. */
export const flatBox: ViewStyle | undefined = undefined;
