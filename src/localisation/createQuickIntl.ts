import {
  createIntl,
  type IntlConfig,
  type IntlShape,
  type MessageDescriptor,
  type MessageFormatElement,
} from 'react-intl';

type MessageFormat = ReturnType<IntlShape['formatters']['getMessageFormat']>;
type Values = Parameters<MessageFormat['format']>[0];
type FormatMessage = (descriptor: MessageDescriptor, values?: Values, options?: object) => unknown;

/**
 * Caches compiled messages by identity. The library looks them up by serializing the message and all formats: on phones
 * that takes twenty times longer than the formatting itself, and list rows contain many messages.
 */
export function createQuickIntl(config: IntlConfig): IntlShape {
  const intl = createIntl(config);
  const { formats, formatters, locale, messages, timeZone } = intl;
  const getDateTimeFormat: typeof formatters.getDateTimeFormat = (locales, options) =>
    formatters.getDateTimeFormat(locales, { timeZone, ...options });
  const compiled = new Map<MessageFormatElement[], MessageFormat>();

  function compile(message: MessageFormatElement[]): MessageFormat {
    const options = { formatters: { ...formatters, getDateTimeFormat } };
    const format = compiled.get(message) ?? formatters.getMessageFormat(message, locale, formats, options);
    compiled.set(message, format);
    return format;
  }

  const formatMessage: FormatMessage = (descriptor, values, options) => {
    const message = messages[descriptor.id ?? ''];
    if (values && Array.isArray(message)) {
      try {
        const text = compile(message).format(values);
        if (typeof text === 'string') return text;
      } catch {
        // Falls through: the library reports the error and shows what it can.
      }
    }
    return (intl.formatMessage as FormatMessage)(descriptor, values, options);
  };
  return { ...intl, formatMessage: formatMessage as IntlShape['formatMessage'] };
}
