import type { IntlShape, MessageDescriptor } from 'react-intl';

/** What the plain functions need of `useIntl().formatMessage`. */
export type FormatMessage = (message: MessageDescriptor, values?: Parameters<IntlShape['formatMessage']>[1]) => string;
