import type { AriaAttributes } from 'react';
import type { Role } from 'react-native';

export type BrowserProps = (
  props: AriaAttributes & {
    role?: Role;
    onKeyDown?: () => void;
    onMouseDown?: (event: Event) => void;
    onSubmitEditing?: () => void;
    onWheel?: () => void;
    showsHorizontalScrollIndicator?: boolean;
  },
) => object;
