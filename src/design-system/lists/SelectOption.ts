import type { ReactNode } from 'react';

/** One choice of a list, a drop-down or a select sheet. */
export type SelectOption<Value = unknown> = {
  /** Shown, searched and read out. */
  label: string;
  /** Compared by identity. */
  value?: Value;
  /** A glyph of the icon font. */
  icon?: string;
  /** Drawn in place of the label. */
  renderText?: ReactNode;
  testID?: string;
};

export const getOptionValue = ({ value, label }: SelectOption) => (value === undefined ? label : value);
