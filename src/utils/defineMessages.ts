import type { MessageDescriptor } from 'react-intl';

/** Groups the messages of a screen or component. The message tools find them by this function's name. */
export const defineMessages = <Name extends string>(messages: Record<Name, MessageDescriptor>) => messages;
