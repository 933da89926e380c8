import type { AriaAttributes } from 'react';
import type { AccessibilityRole, Role } from 'react-native';

export type BrowserProps = (
  props: AriaAttributes & {
    accessible?: boolean;
    accessibilityLabel?: string;
    accessibilityRole?: AccessibilityRole;
    role?: Role;
    onKeyDown?: () => void;
    onMouseDown?: (event: Event) => void;
    onSubmitEditing?: () => void;
    onWheel?: () => void;
    showsHorizontalScrollIndicator?: boolean;
  },
) => object;
