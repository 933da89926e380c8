import type { ReactNode } from 'react';

type KeyboardInputAccessoryProps = { accessory?: ReactNode; buttonTitle?: string; onPress?: () => void };

/** Stands where a keyboard could carry a bar of the app's own. Android's keyboards and browsers can't. */
export const KeyboardInputAccessory = (_: KeyboardInputAccessoryProps) => null;
