import { configuration } from './configuration';

/** With the development API, failed responses show a message, feeds load more days, and crash reports are marked. */
export const IS_DEV_API = configuration.qv.apiBaseURI.includes('api-dev');
