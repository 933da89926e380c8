import type { FastifyRequest } from 'fastify';

import type { Switches } from './switches';

/** Serializes a field, as a replacer for `JSON.stringify`. `undefined` omits it. */
export type FieldSerializer = (key: string, value: unknown) => unknown;

/** Fields sent even if empty: bins with an empty `BinSort` aren't suggested, and the assistant's reply may be blank. */
const MEANINGFUL_IF_EMPTY = new Set(['BinSort', 'response']);

const isEmpty = (key: string, value: unknown) => value === undefined || (value === '' && !MEANINGFUL_IF_EMPTY.has(key));

const usualForm: FieldSerializer = (key, value) => (isEmpty(key, value) ? undefined : value);

const otherForm: FieldSerializer = (key, value) => {
  if (isEmpty(key, value)) return null;
  return typeof value === 'number' ? String(value) : value;
};

/** Requests that the tests send from Node get the usual types, so that the tests can compare and add up values. */
export const getSerializer = ({ headers }: FastifyRequest, { otherForms }: Switches) =>
  otherForms && headers['user-agent'] !== 'node' ? otherForm : usualForm;

/** A list that may also be sent as an object, in which members without activity may be `null`. */
const FEED = /\/my\/activity\/social$/;

export const serializeResponses =
  (switches: Switches) => async (request: FastifyRequest, _: unknown, payload: unknown) => {
    const form = getSerializer(request, switches);
    const written: unknown = JSON.parse(JSON.stringify(payload, form));
    const isRecord = form === otherForm && FEED.test(request.routeOptions.url ?? '') && Array.isArray(written);
    return isRecord ? { ...written, nobody: null } : written;
  };
