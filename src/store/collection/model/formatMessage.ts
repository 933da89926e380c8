import type { MessageDescriptor } from 'react-intl';

/** The part of `useIntl().formatMessage` that the model functions need. */
export type FormatMessage = (message: MessageDescriptor, values?: Record<string, string | number>) => string;
