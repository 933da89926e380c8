/** Builds a request path, encoding the inserted values: scanned codes may contain any character. */
export const path = ([start = '', ...rest]: TemplateStringsArray, ...values: (string | number)[]) =>
  rest.reduce((text, part, index) => text + encodeURIComponent(values[index]!) + part, start);
