export type ErrorDescription = {
  name: string;
  message: string;
  status?: number;
  method?: string;
  /** Without host and query. */
  path?: string;
  /** The service's error code. */
  error?: string;
};

/** Never throws: a failure may be a proxy or have getters that throw. */
const read = (value: unknown, ...keys: string[]): unknown => {
  try {
    return keys.reduce<unknown>((part, key) => (part as Record<string, unknown> | null | undefined)?.[key], value);
  } catch {
    return undefined;
  }
};

const firstText = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === 'string' && !!value);

const firstNumber = (...values: unknown[]) => values.find((value): value is number => typeof value === 'number');

const firstCode = (...values: unknown[]) =>
  values.find((value): value is string => typeof value === 'string' && /^[\w.-]{1,64}$/.test(value));

const withoutHostAndQuery = (url: string) => url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '');

/** Messages may quote the URL of a request, or the start of a response that couldn't be parsed. */
const withoutSecrets = (message: string) =>
  message.replace(/(:\/\/[^\s?#]*)[?#]\S*/g, '$1').replace(/"[^]*"(?= is not valid JSON)/, 'The response');

/**
 * Describes a failure for logs and reports. Everything else in a failed request (headers, bodies, configuration) may
 * contain a token or a password, and stays on the device.
 */
export function describeError(failure: unknown): ErrorDescription {
  const error = read(failure, 'originalError') ?? failure;
  const config = read(failure, 'config') ?? read(error, 'config');
  const url = firstText(read(config, 'url'));
  return {
    name: firstText(read(error, 'name')) ?? 'Error',
    message: withoutSecrets(firstText(error, read(error, 'message'), read(failure, 'problem')) ?? 'Unknown failure'),
    status: firstNumber(read(failure, 'status'), read(error, 'status'), read(error, 'response', 'status')),
    method: firstText(read(config, 'method'))?.toUpperCase(),
    path: url && withoutHostAndQuery(url),
    error: firstCode(
      read(failure, 'data', 'error'),
      read(error, 'data', 'error'),
      read(error, 'response', 'data', 'error'),
    ),
  };
}
