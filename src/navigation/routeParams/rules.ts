import { parseJson } from '@/utils/parsing/parseJson';
import type { Reader } from '@/utils/parsing/schema';

/** How to parse a route param. `read` returns nothing if it is invalid. */
export type ParamRule<Value> = {
  read: (text: string) => Value | undefined;
  /** End of the logged message: "wineId must be a number". */
  message: string;
  isOptional?: boolean;
  /** Value of an absent or empty param. */
  fallback?: Value;
};

const asInteger = (text: string) => (/^\s*[+-]?\d/.test(text) ? parseInt(text, 10) : undefined);

const asNumbers = (text: string) => {
  const list = parseJson(text.startsWith('[') ? text : `[${text}]`);
  const isListOfNumbers = Array.isArray(list) && list.every((entry) => typeof entry === 'number');
  return isListOfNumbers ? (list as number[]) : undefined;
};

export const text: ParamRule<string> = { read: (value) => value, message: 'must be a text' };

export const integer: ParamRule<number> = { read: asInteger, message: 'must be a number' };

/** A list of ids, joined by commas or written as JSON. */
export const numbers: ParamRule<number[]> = { read: asNumbers, message: 'must be an array of numbers' };

export const flag: ParamRule<boolean> = { read: (value) => value === 'true', message: '', fallback: false };

/** An object as JSON. `isValid` checks the fields that the screen can't do without. */
export const json = <Value extends object>(isValid: (value: Value) => boolean = () => true): ParamRule<Value> => ({
  read(value) {
    const record = parseJson(value) as Value | null | undefined;
    return typeof record === 'object' && record !== null && isValid(record) ? record : undefined;
  },
  message: 'must be a JSON record',
});

/** Like `json`, but parses the fields like those of a response. Use it if they are shown: anybody can write a URL. */
export const jsonOf = <Value>(read: Reader<Value>): ParamRule<Value> => ({
  read: (value) => read(parseJson(value)),
  message: 'must be a JSON record',
});

export const oneOf = <Value extends string>(values: readonly Value[]): ParamRule<Value> => ({
  read: (value) => values.find((allowed) => allowed === value),
  message: `must be one of ${values.join(', ')}`,
});

/** The same with a default: any other value is replaced by the first. */
export const oneOfOrFirst = <Value extends string>(values: readonly Value[]): ParamRule<Value> => ({
  read: (value) => values.find((allowed) => allowed === value) ?? values[0],
  message: 'must be named once',
  fallback: values[0],
});

export const optional = <Value>(rule: ParamRule<Value>) =>
  ({ ...rule, message: `${rule.message} if provided`, isOptional: true }) as const;

export const withDefault = <Value>(rule: ParamRule<Value>, fallback: Value): ParamRule<Value> => ({
  ...rule,
  fallback,
});
