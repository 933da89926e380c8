import type { RequestError } from './handleResponse';

/** Rethrows the error of a change that the next request replaces: the form can be edited even if the outcome is unclear. */
export function makeCorrectable(error: RequestError): never {
  if (error.outcome === 'unclear') error.outcome = 'correctable';
  throw error;
}
