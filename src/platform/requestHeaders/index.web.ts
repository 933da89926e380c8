import type { RequestHeaders } from './types';

/** A page may not set its `User-Agent`. */
export const requestHeaders: RequestHeaders = {};
export const linkHeaders: RequestHeaders = {};
