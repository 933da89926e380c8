/** Builds a request path in which no inserted value can change the rest: scanned codes may hold any character. */
export const path = ([start = '', ...rest]: TemplateStringsArray, ...values: (string | number)[]) =>
  rest.reduce((text, part, index) => text + encodeURIComponent(values[index]!) + part, start);
