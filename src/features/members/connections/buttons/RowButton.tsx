import { Button, type ButtonProps } from '@/design-system/buttons/Button';

export const RowButton = (props: ButtonProps) => <Button hitSlop={4} size="sm" {...props} />;
