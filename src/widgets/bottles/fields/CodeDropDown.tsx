import type { ComponentProps } from 'react';

import { DropDown } from '@/design-system/forms/DropDown';
import type { SelectOption } from '@/design-system/lists/SelectOption';

type CodeDropDownProps<Code> = Omit<ComponentProps<typeof DropDown<Code>>, 'getValueLabel' | 'setValue' | 'title'> & {
  label: string;
  options: readonly SelectOption<Code>[];
  onChange?: (code: Code) => void;
};

/** A choice that shows its name and is kept as a number. One that is no longer offered counts as none. */
export const CodeDropDown = <Code extends number>({ label, options, onChange, ...rest }: CodeDropDownProps<Code>) => (
  <DropDown
    {...rest}
    getValueLabel={(code) => options.find(({ value }) => value === code)?.label}
    label={label}
    options={options}
    setValue={onChange}
    title={label}
  />
);
