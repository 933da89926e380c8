import type { ParamRule } from './rules';

export type ParamRules = Record<string, ParamRule<unknown>>;

export type ReadParams<Rules extends ParamRules> = {
  [Name in keyof Rules]: Rules[Name] extends ParamRule<infer Value>
    ? Rules[Name] extends { isOptional: true }
      ? Value | undefined
      : Value
    : never;
};

export type RawParams = Record<string, string | string[] | undefined>;

function readParam(rule: ParamRule<unknown>, raw: RawParams[string]) {
  if (raw === undefined || raw === '') {
    return { value: rule.fallback, passes: rule.isOptional === true || rule.fallback !== undefined };
  }
  // A link may contain a param twice: no screen can know which one is meant.
  const value = typeof raw === 'string' ? rule.read(raw) : undefined;
  return { value, passes: value !== undefined };
}

/** Parses and validates the params by their rules. Invalid ones are absent, and have a message in `errors`. */
export function readRouteParams<Rules extends ParamRules>(rules: Rules, raw: RawParams) {
  const params: Record<string, unknown> = {};
  const errors: string[] = [];
  for (const [name, rule] of Object.entries(rules)) {
    const { value, passes } = readParam(rule, raw[name]);
    if (passes) params[name] = value;
    else errors.push(`${name} ${rule.message}`);
  }
  return { params: params as Partial<ReadParams<Rules>>, errors };
}
