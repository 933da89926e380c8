import type { MessageDescriptor } from 'react-intl';

/** Groups the texts of one screen or component; the message tools find them by this function's name. */
export const defineMessages = <Name extends string>(messages: Record<Name, MessageDescriptor>) => messages;
