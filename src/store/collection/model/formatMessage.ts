import type { MessageDescriptor } from 'react-intl';

/** What the plain functions need of `useIntl().formatMessage`. */
export type FormatMessage = (message: MessageDescriptor, values?: Record<string, string | number>) => string;
