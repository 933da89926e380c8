import type { ComponentProps } from 'react';

import { DropDown } from '@/design-system/forms/DropDown';
import type { SelectOption } from '@/design-system/lists/SelectOption';

type CodeDropDownProps<Code> = Omit<ComponentProps<typeof DropDown<Code>>, 'getValueLabel' | 'setValue' | 'title'> & {
  label: string;
  options: readonly SelectOption<Code>[];
  onChange?: (code: Code) => void;
};

/** A drop-down that shows names and stores numbers. Shows the placeholder for a number that isn't an option. */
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
