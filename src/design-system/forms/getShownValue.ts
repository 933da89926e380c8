import type { SelectOption } from '../lists/SelectOption';

/** The text of a drop-down's value; nothing where only the form knows how to name it. */
export function getShownValue<Value>(
  value: Value | undefined,
  getValueLabel?: (value: NonNullable<Value>) => string | undefined,
): string | undefined {
  if (value === undefined || value === null || value === '') return undefined;
  if (getValueLabel) return getValueLabel(value);
  if (typeof value === 'string') return value;
  if (typeof value !== 'object') return undefined;
  const { label, value: optionValue } = value as Partial<SelectOption>;
  const shown = label || optionValue;
  return shown ? String(shown) : undefined;
}
