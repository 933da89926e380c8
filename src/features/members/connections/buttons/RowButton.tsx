import { Button, type ButtonProps } from '@/design-system/buttons/Button';

/** Small, but with room for a finger. */
export const RowButton = (props: ButtonProps) => <Button hitSlop={4} size="sm" {...props} />;
