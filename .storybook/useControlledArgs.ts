import { createContext, use, useEffect, useState } from 'react';
import { action } from 'storybook/actions';
import { UPDATE_STORY_ARGS } from 'storybook/internal/core-events';
import { addons } from 'storybook/preview-api';

/** For the hooks below. Storybook's own `useArgs` throws when a story re-renders after a change of its state. */
export const StoryIdContext = createContext('');

const logChange = action('onChange');

/** Keeps the shown value in sync with its arg, whether it was changed in the controls panel or in the story. */
function useControlledArg<Value>(arg: string, incoming: Value) {
  const storyId = use(StoryIdContext);
  const [newVal, setNewVal] = useState(incoming);
  const [lastIncoming, setLastIncoming] = useState(incoming);
  if (incoming !== lastIncoming) {
    setLastIncoming(incoming);
    setNewVal(incoming);
  }
  useEffect(() => logChange(incoming), [incoming]);

  const write = (value: Value) => {
    addons.getChannel().emit(UPDATE_STORY_ARGS, { storyId, updatedArgs: { [arg]: value } });
    setNewVal(value);
  };
  const changeValue = (value: Value) => {
    logChange(value);
    write(value);
  };
  return { newVal, changeValue, write };
}

export const useControlledProps = (value: string | number) => useControlledArg('value', value);

export const useControlledBooleanProps = (checked = false) => useControlledArg('checked', checked);

export const useControlledDateProps = (value: Date | undefined) => useControlledArg('value', value);

export function useControlledSelectListProps<Option>(selected: Option[]) {
  const { newVal, write } = useControlledArg('selected', selected);
  const changeValue = (option: Option, isSelected: boolean) => {
    logChange(option);
    write(isSelected ? [...newVal, option] : newVal.filter((other) => other !== option));
  };
  return { newVal, changeValue };
}
