import type { ReactNode } from 'react';

export type SelectOption<Value = unknown> = {
  /** Shown, searched and read by screen readers. */
  label: string;
  /** Compared by identity. */
  value?: Value;
  icon?: string;
  /** Rendered instead of the label. */
  renderText?: ReactNode;
  testID?: string;
};

export const getOptionValue = ({ value, label }: SelectOption) => (value === undefined ? label : value);
