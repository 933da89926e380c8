import type { ReactNode } from 'react';

type KeyboardInputAccessoryProps = { accessory?: ReactNode; buttonTitle?: string; onPress?: () => void };

/** Renders nothing: Android and browsers have no accessory view above the keyboard. */
export const KeyboardInputAccessory = (_: KeyboardInputAccessoryProps) => null;
