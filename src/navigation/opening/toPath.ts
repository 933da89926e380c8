/** The address of a route from the names on the way to it, without those that only group others. */
export const toPath = (names: readonly string[]): string =>
  names.filter((name) => !/^(__root|index|\(.*\))$/.test(name)).join('/');
