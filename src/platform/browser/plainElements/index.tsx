import type { ComponentType } from 'react';
import { View } from 'react-native';

import type { PlainBoxProps } from './types';

export { Text as PlainText } from 'react-native';

/** Phones tell by themselves which boxes only place others. */
export const PlainBox = View as ComponentType<PlainBoxProps>;
