import { configuration } from './configuration';

/** Against a development host the app shows failed answers and reports more. */
export const IS_DEV_API = configuration.qv.apiBaseURI.includes('api-dev');
